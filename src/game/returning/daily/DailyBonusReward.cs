using Shaftwell.Rewards;
using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace Shaftwell.Returning;

/// <summary>The card of one day: its present is taken, waits to be taken, or is still to come.</summary>
internal sealed class DailyBonusReward : Graphic
{
    public const float SlotWidth = 320;

    private const int LongName = 8;

    private static readonly Tone Taken = new(0xB9E58F, 0x6DBB4C, 0x3E7F2C);
    private static readonly Tone Later = new(0xA9B9EC, 0x6C80C8, 0x3F4F94);

    /// <param name="dayIndex">Which day it is, from 1.</param>
    /// <param name="currentDay">Today.</param>
    /// <param name="isRewardCollected">Whether today's present is taken.</param>
    /// <param name="reward">The day's present.</param>
    public DailyBonusReward(int dayIndex, int currentDay, bool isRewardCollected, RewardUnitBase reward)
    {
        var isTaken = dayIndex < currentDay || (dayIndex == currentDay && isRewardCollected);
        var isNext = dayIndex == (isRewardCollected ? currentDay + 1 : currentDay);
        var isOffered = isNext && !isRewardCollected;
        var tone = isTaken ? Taken : isOffered ? Tones.Yellow : isNext ? Tones.Blue : Later;
        var box = Boxes.Button(tone, 11, 46) with { Gloss = 0 };
        Look = isOffered ? Boxes.Glowing(box) : box;
        Size = new Vector2(SlotWidth, 520);
        var picture = new CardPicture { Height = 262, Alpha = isTaken ? 0.75f : 1 };
        picture.Show(RewardLook.Of(reward).Icon, tone, CardPicture.Kind.Thing);
        Add(new Column
        {
            Anchor = Anchor.Fill,
            Padding = new Edges(22, 22, 22, 26),
            Spacing = 18,
            Content =
            {
                new Label(NameOf(dayIndex, currentDay, isRewardCollected)) { Style = Letters.Button, Height = 66 },
                picture,
                CreateAmount(AmountOf(reward), isNext ? DailyBonusColors.CurrentColor : DailyBonusColors.OtherColor),
            },
        });

        if (isOffered)
        {
            Add(new TutorialItemTagView("daily_present"));
        }

        if (isTaken)
        {
            Add(new RoundMark(128, 0.72f) { Icon = Icons.Check, Anchor = Anchor.BottomRight, Offset = new Vector2(-64, 190) });
        }
        else if (!isNext)
        {
            Add(new Image
            {
                Sprite = Icons.Lock, Size = new Vector2(80), Anchor = Anchor.BottomRight, Pivot = new Vector2(0.5f),
                Offset = new Vector2(-58, 180),
            });
        }
    }

    private static Label CreateAmount(string amount, Colour foot)
    {
        var isLong = amount.Length > LongName;
        return new Label(amount)
        {
            Style = Letters.Button with { Size = isLong ? 42 : 58, Foot = foot }, IsSentence = isLong, Height = 96,
        };
    }

    private static string NameOf(int dayIndex, int currentDay, bool isRewardCollected)
    {
        if (dayIndex == currentDay)
        {
            return Localization.GetTranslation("daily_bonus_today");
        }

        return dayIndex == currentDay + 1 && isRewardCollected
            ? Localization.GetTranslation("daily_bonus_tomorrow")
            : Localization.GetTranslation("Daily_bonus_description", dayIndex);
    }

    /// <summary>Chests say which they are, fast-forwards how far they go.</summary>
    private static string AmountOf(RewardUnitBase reward) => reward switch
    {
        ChestReward => RewardLook.Of(reward).Name,
        FastForwardReward => Good.Find(reward.Kind)?.TimeToSkip
            + (reward.Quantity > 1 ? " " + Localization.Times(reward.Quantity) : ""),
        _ => RewardLook.Of(reward).Amount,
    };

    /// <summary>Of what a day brings.</summary>
    private static class DailyBonusColors
    {
        public static readonly Colour CurrentColor = 0xFFF0B0;
        public static readonly Colour OtherColor = Colour.White;
    }
}
