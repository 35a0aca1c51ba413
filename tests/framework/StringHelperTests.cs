using System.Globalization;
using Wicker.Toolbox;
using Wicker.Tools;

namespace FrameworkTests;

public sealed class StringHelperTests
{
    [Theory]
    [InlineData(-5, "0")]
    [InlineData(999.9, "999")]
    [InlineData(1000, "1K")]
    [InlineData(1234.5, "1.23K")]
    [InlineData(12_345_678, "12.34M")]
    [InlineData(12_345_678, "12.35M", true)]
    [InlineData(999_999_999, "999.99M")]
    [InlineData(999_999_999, "1000M", true)]
    [InlineData(1e12, "1T")]
    [InlineData(1e15, "1Aa")]
    [InlineData(double.MaxValue, "179.76Dt")]
    public void AmountsAreShort(double amount, string text, bool toNearest = false) =>
        Assert.Equal(text, StringHelper.ToIdleFormat(amount, toNearest));

    [Fact]
    public void NumbersFollowTheCulture()
    {
        var before = CultureInfo.CurrentCulture;
        var culture = (CultureInfo)before.Clone();
        culture.NumberFormat.NumberDecimalSeparator = ",";
        CultureInfo.CurrentCulture = culture;
        Assert.Equal("1,23K", StringHelper.ToIdleFormat(1234.5));
        CultureInfo.CurrentCulture = before;
    }

    [Fact]
    public void FloatsReadAsThemselves() => Assert.Equal("2.3K", StringHelper.ToIdleFormat(2300f));

    [Theory]
    [InlineData(1234.5678, 1230)]
    [InlineData(999.9, 999)]
    [InlineData(-1, 0)]
    public void PricesAreCutToWhatTheyShow(double price, double shown) =>
        Assert.Equal(shown, StringHelper.RoundIdle(price, 2, 1));

    [Theory]
    [InlineData(59, "59")]
    [InlineData(75, "01:15")]
    [InlineData(3700, "01:01:40")]
    [InlineData(90_061, "01 01:01:01")]
    public void TimesLeaveOutWhatTheyHaveNot(double seconds, string text) =>
        Assert.Equal(text, TextForms.ToHumanTimeFormat(seconds));

    [Fact]
    public void TextsAreMended()
    {
        Assert.Equal("Hello World ", TextForms.ToPascalCase("hello  WORLD"));
        Assert.Equal("Ruby Mine", TextForms.AddSpaceBetweenCapitalLetters("RubyMine"));
        Assert.Equal("<#FF7F00>", ColorHelper.ToTag(new Engine.Colour(1, 0.5f, 0)));
        Assert.True(StringHelper.HasUrl("www.example.org"));
        Assert.False(StringHelper.HasUrl("http://example.org"));
    }
}
