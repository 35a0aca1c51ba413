/*
 * Runs a SoundManager inside a host that keeps its data in a temporary folder, and checks playing,
 * muting, stored switches and haptics. The fields for host and scope are shared by the tests and
 * replaced by Restart, so Dispose closes whichever pair is current. Time passes only through
 * host.Step, which lets a test look at the moment before a sound counts as playing.
 */
using Engine;
using Engine.Device;
using Engine.Scene;
using Shaftwell.Sound;

namespace GameTests.Sound;

public sealed class SoundManagerTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("sound").FullName;
    private readonly Haptics haptics = new();
    private readonly SoundManager manager = new();
    private Host host;
    private Host.Scope scope;

    public SoundManagerTests()
    {
        host = new Host(new HostOptions { DataFolder = folder, Haptics = haptics });
        scope = host.Enter();
        host.Scene.Add(new SceneObject("sound") { manager });
    }

    /// <summary>
    /// The folder goes last, since the host keeps its data there.
    /// </summary>
    public void Dispose()
    {
        host.Dispose();
        scope.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void ClipWithoutOverlayIsRefusedOnlyOnceItCountsAsPlaying()
    {
        // Both calls before the first step succeed, because nothing counts as playing yet. After
        // 0.02 seconds the same profile is refused, while Sounds.Coin is still accepted. Some two
        // seconds later the profile may play again.
        var profile = new SoundProfile { ClipList = ["coin"] };
        Assert.NotNull(manager.PlaySound(profile));
        Assert.NotNull(manager.PlaySound(profile));
        host.Step(0.02);
        Assert.Null(manager.PlaySound(profile));
        Assert.NotNull(manager.PlaySound(Sounds.Coin));

        host.Step(2);
        host.Step(0.02);
        Assert.NotNull(manager.PlaySound(profile));
        Assert.Null(manager.PlaySound(new SoundProfile()));
        Assert.Null(manager.PlaySound(null));
    }

    [Fact]
    public void SwitchSilencesAllAndIsRemembered()
    {
        Assert.True(manager.MusicAudioSource!.IsPlaying);
        SoundManager.IsOn = false;
        Assert.True(manager.MusicAudioSource.Mute);
        Assert.True(manager.PlaySound(Sounds.Click)!.Mute);
        Assert.All(host.Sounds.Voices, voice => Assert.Equal(0, voice.Level));

        // Putting the game aside pauses the sounds only while the switch is on.
        host.PutAside();
        Assert.False(host.Sounds.IsPaused);
        // The new host reads the same folder, so the switch must have been stored to be still off.
        Restart();
        Assert.False(SoundManager.IsOn);

        SoundManager.IsOn = true;
        host.PutAside();
        Assert.True(host.Sounds.IsPaused);
        host.TakeUp();
        Assert.False(host.Sounds.IsPaused);
    }

    [Fact]
    public void SecondManagerLeavesTheFirstAlone()
    {
        // The second object is destroyed as soon as it is added, and only one voice remains, so
        // the music does not start twice.
        var second = new SceneObject("second") { new SoundManager() };
        host.Scene.Add(second);
        Assert.True(second.IsDestroyed);
        Assert.Same(manager, SoundManager.Instance);
        Assert.Single(host.Sounds.Voices);
    }

    [Theory]
    [InlineData(null, 1)]
    [InlineData(1, 1)]
    [InlineData(0, 0)]
    [InlineData(2, 0)]
    public void HapticsFollowTheStoredSwitch(int? stored, int expected)
    {
        if (stored is { } value)
        {
            host.Preferences.SetInt("Settings.Vibration", value);
        }

        // Before a HapticFeedback is in the scene a trigger does nothing, even where 1 is stored.
        HapticFeedback.TriggerLightImpact();
        Assert.Equal(0, haptics.Impacts);

        host.Scene.Add(new SceneObject("haptics") { new HapticFeedback() });
        host.Step(0.02);
        HapticFeedback.TriggerLightImpact();
        Assert.Equal(expected, haptics.Impacts);
        // The default of -1 tells a missing entry from a stored 0.
        Assert.Equal(expected, host.Preferences.GetInt("Settings.Vibration", -1));
    }

    [Fact]
    public void EveryProfileHasItsClips()
    {
        // The cast throws if Sounds gets a public property of another type.
        var profiles = typeof(Sounds).GetProperties().Select(property => (SoundProfile)property.GetValue(null)!);
        Assert.All(profiles.SelectMany(profile => profile.ClipList), name => Assert.NotNull(host.Sounds.Find(name)));
    }

    /// <summary>
    /// Quits before the scope is left, then opens a new host over the same folder. The manager
    /// field still holds the old manager afterwards, and the new host is not given the counting
    /// haptics.
    /// </summary>
    private void Restart()
    {
        host.Quit();
        scope.Dispose();
        host = new Host(new HostOptions { DataFolder = folder });
        scope = host.Enter();
        host.Scene.Add(new SceneObject("sound") { new SoundManager() });
    }

    private sealed class Haptics : IHaptics
    {
        public bool IsThere => true;

        public int Impacts { get; private set; }

        public void Initialise()
        {
        }

        public void Release()
        {
        }

        public void LightImpact() => Impacts++;
    }
}
