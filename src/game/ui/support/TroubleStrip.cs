using System.Numerics;
using Contexts.Injection;
using Contexts.Views;
using Engine;
using Engine.Canvas;
using Engine.Motion;
using Engine.Scene;
using Shaftwell.Core;

namespace Shaftwell.Ui;

/// <summary>One quiet line about what the game cannot help itself, for as long as it lasts.</summary>
public sealed class TroubleStrip : Chip
{
    public static readonly TextStyle Letters = new() { Size = 36, Colour = Inks.Cream };

    private const float AboveFoot = 316;

    public TroubleStrip()
    {
        Height = 72;
        Anchor = Anchor.Bottom;
        Offset = new Vector2(0, AboveFoot);
        Style = Letters;
        Icon = Icons.Warning;
        LetsTapsThrough = true;
        Alpha = 0;
        Add(new Watch(this));
    }

    private sealed class Watch(TroubleStrip strip) : View, IUpdate
    {
        private const double FadeSeconds = 0.3;

        private string? trouble;

        [Inject]
        public AppStateModel AppState { get; set; } = null!;

        public void Update()
        {
            var found = Find();

            if (found != trouble)
            {
                trouble = found;
                Write(Localization.GetCurrentLanguage());
                strip.AnimateAlpha(found == null ? 0 : 1).Over(FadeSeconds);
            }
        }

        protected override void Start() => Follow(Localization.ChangeEvent, Write);

        private string? Find() =>
            AppState is { HasStopped: true, IsInitialized: false } ? "trouble_start"
            : Host.Current.Files.IsFailing ? "trouble_saving"
            : null;

        private void Write(string language)
        {
            if (trouble != null)
            {
                strip.Text = Localization.GetTranslation("PopupComponents/" + trouble);
            }
        }
    }
}
