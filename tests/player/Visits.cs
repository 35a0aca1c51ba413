using Engine;

namespace Player;

/// <summary>The days of somebody who looks in now and then. The device's clock goes on while he is away.</summary>
/// <param name="daily">How often he comes between morning and night, at least twice.</param>
public sealed class Visits(int daily)
{
    private const double Morning = 8;
    private const double Night = 22;

    /// <summary>He tries a new game for longer than he looks into one that he knows.</summary>
    private const double FirstMinutes = 15;

    private const double Minutes = 6.5;

    private static readonly DateTime FirstDay = new(2027, 1, 4, 0, 0, 0, DateTimeKind.Utc);

    private double played;
    private int visits;

    /// <summary>What the device's clock shows.</summary>
    public DateTime Now => FirstDay.AddHours(HourOf(visits)).AddSeconds(played);

    /// <summary>The days since he began.</summary>
    public double Days => (Now - FirstDay.AddHours(Morning)).TotalDays;

    private bool IsOver => played >= 60 * (visits == 0 ? FirstMinutes : Minutes);

    private bool IsLastOfDay => visits % daily == daily - 1;

    public void Play(double seconds) => played += seconds;

    /// <summary>When his visit is over, he puts the game aside, and takes it up when it is time for the next one.</summary>
    /// <returns>Whether he goes to sleep instead.</returns>
    public bool GoesToSleep(Host host)
    {
        if (!IsOver || IsLastOfDay)
        {
            return IsOver;
        }

        host.PutAside();
        GoOn();
        host.TakeUp();
        return false;
    }

    /// <summary>Lets the time until the next visit go by.</summary>
    public void GoOn()
    {
        played = 0;
        visits++;
    }

    private double HourOf(int visit) =>
        (24 * (visit / daily)) + Morning + (visit % daily * (Night - Morning) / (daily - 1));
}
