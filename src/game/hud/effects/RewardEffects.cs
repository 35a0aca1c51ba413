using Engine.Assets;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>The part of the screen on which rewards are celebrated.</summary>
public sealed class RewardEffects : Element
{
    /// <summary>The effect that brings bought tokens from their tile to their counter.</summary>
    public const string Tokens = "tokens";

    public RewardEffects()
        : base("Reward Effects")
    {
        Anchor = Anchor.Fill;
        LetsTapsThrough = true;
        var templates = new TemplateReference(
            new TemplateReference.Reference("reward_item", Spawn: false, new Template("Reward", RewardItemAnimation.Create)),
            new TemplateReference.Reference(
                Tokens, Spawn: true, new Template("Tokens", static () => new Image { Sprite = Icons.Token, Size = new Vector2(160) })));
        var rain = new UiCoinsRainParticleLinear();
        var fountain = new UiCoinsRainParticleRadial();
        var joy = new RewardCoinsAnimator();
        joy.OnPlay.Add(rain.Show);
        joy.OnPlay.Add(fountain.Show);
        Add(templates);
        Add(new SFXView { Templates = templates });

        // Also windows that fill the screen give coins.
        Add(new BrightLayer("Joy")
        {
            Order = WindowStage.CoverOrder + 1, LetsTapsThrough = true, Content = { rain, fountain, joy },
        });
    }
}
