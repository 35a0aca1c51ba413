using Engine.Sound;
using Shaftwell.Production;
using Shaftwell.Rewards;

namespace GameTests.Sound;

/// <summary>Whether one sound can be told from all that is heard with it.</summary>
public sealed class MixTests : IDisposable
{
    private const double Frame = 0.05;

    /// <summary>Samples that are measured at once: a tenth of a second.</summary>
    private const int Glance = Waveform.Rate / 10;

    private readonly GameRun game = new(hasSite: true);

    public MixTests() => game.Play(9);

    public void Dispose() => game.Dispose();

    [Fact]
    public void IncomeIsHeardThroughTheMix()
    {
        var exchange = game.Host.Scene.First<ExchangeStats>()!;
        AssertHeard("coin", () => exchange.ExchangeToCoins(100, 1));
    }

    [Fact]
    public void ArrivingRewardIsHeardThroughTheMix()
    {
        var gems = new FXData { Reward = new CurrencyReward(5, CurrencyType.Hard) };
        AssertHeard("arrive", () => game.Get<ShowSFXSignal>().Dispatch("reward_item", gems));
    }

    /// <summary>Lets something happen often enough to meet loud and soft places of the music.</summary>
    private void AssertHeard(string name, Action happen)
    {
        var sound = new Microphone(game.Host, clip => clip.Name == name);
        var rest = new Microphone(game.Host, clip => clip.Name != name);
        var prominences = new List<double>();

        for (var i = 0; i < 20; i++)
        {
            var begin = sound.Samples.Count;
            happen();

            for (var played = 0.0; played < 3; played += Frame)
            {
                game.Host.Step(Frame);
                sound.Listen(Frame);
                rest.Listen(Frame);
            }

            begin = sound.Samples.FindIndex(begin, sample => sample != 0);
            Assert.True(begin >= 0, $"\"{name}\" is not played");
            prominences.Add(Prominence(sound.Samples, rest.Samples, begin));
        }

        // Twice a lorry may bring its coins at the very same moment.
        var prominence = prominences.Order().ElementAt(2);
        Assert.True(prominence > 6, $"\"{name}\" drowns: only {prominence:f0} dB above all others");
    }

    /// <summary>By how many decibels a sound is above all others where its own pitch is.</summary>
    private static double Prominence(List<float> sound, List<float> rest, int begin)
    {
        const int C5 = 72;
        const int C7 = 96;
        const double Unheard = 1e-3;
        var most = 0.0;

        for (var pitch = C5; pitch < C7; pitch++)
        {
            var others = Energy(rest, begin, pitch - 1) + Energy(rest, begin, pitch) + Energy(rest, begin, pitch + 1);
            most = Math.Max(most, Energy(sound, begin, pitch) / (others + Unheard));
        }

        return 10 * Math.Log10(most);
    }

    /// <summary>How strong a note is in a recording; 69 is A4.</summary>
    private static double Energy(List<float> samples, int begin, int pitch)
    {
        var turn = 2 * Math.PI * 440 * Math.Pow(2, (pitch - 69) / 12.0) / Waveform.Rate;
        var (real, imaginary) = (0.0, 0.0);

        for (var i = 0; i < Glance; i++)
        {
            var (sine, cosine) = Math.SinCos(turn * i);
            real += samples[begin + i] * cosine;
            imaginary += samples[begin + i] * sine;
        }

        return (real * real) + (imaginary * imaginary);
    }
}
