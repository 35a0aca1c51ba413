using Shaftwell.Ui;

namespace GameTests.Ui;

public sealed class CountdownTextTests
{
    [Theory]
    [InlineData(245, "04:05", "04:05", "4:05")]
    [InlineData(3723, "01:02:03", "01:02", "62:03")]
    [InlineData(86700, "24:05:00", "24:05", "1445:00")]
    public void HoursAreNeverLost(float seconds, string full, string withoutSeconds, string minutes) => Assert.Equal(
        (full, withoutSeconds, minutes),
        (CountdownText.Full(seconds), CountdownText.Short(seconds), CountdownText.Minutes(seconds)));
}
