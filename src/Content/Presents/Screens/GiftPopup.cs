using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// The template of the window that offers the daily gifts (<see cref="DailyGiftMenu"/>), with a card for each of the seven days. If the
/// child wants the gift later, a button waits in the corner of the screen.
/// </summary>
public static class GiftPopup
{
    private const float SCALE = 0.89f; // so that the window fits narrow screens
    private const float DAY_WIDTH = 155; // pixels

    private static readonly Picture[] _pennants = [Day1, Day2, Day3, Day4, Day5, Day6, Day7];
    private static readonly Picture[] _confetti =
        [Confetti1, Confetti2, Confetti3, Confetti4, Confetti5, Confetti6, Confetti7, Confetti8];

    // All around the window, in pixels from the middle of the screen.
    private static readonly (float X, float Y)[] _confettiPositions =
    [
        (-587, -314), (-493, -234), (-415, -334), (-311, -252), (-231, -340), (-163, -224), (167, -234), (235, -332),
        (327, -244), (417, -324), (497, -214), (597, -294), (-613, -84), (617, -54), (-623, 136), (623, 176),
    ];

    public static readonly Asset<DailyGiftMenu> Template = new("Menus/DailyGift", () =>
    {
        Widget dim = Widget.Dimmed("Daily gift");

        // DailyGiftMenu changes the scale of the outer part while the window opens and closes. So the inner one has the scale that fits.
        Widget panel = dim.AddPart("Panel").AddPart("Fitted").Scaled(SCALE);
        panel.Put(GiftRays, 0, -234).Scaled(1.1f).Turning(secondsPerTurn: 24);
        panel.AddConfetti();
        panel.Put(Panel, 0, 34).Sized(1126, 400);
        panel.AddRockingPresent();
        Widget week = panel.AddPart("Week", 0, 14);
        for (int day = 0; day < DailyGiftManagerData.DAY_COUNT; day++) week.AddDay(day);

        DailyGiftMenu popup = dim.Add<DailyGiftMenu>();
        popup.giftParent = week.Rect;
        popup.currentIconBG = DayCardToday;
        popup.lockedIconBG = DayCardLocked;
        popup.collectLaterButton = panel.Put(ButtonLater, -110, 240).Scaled(1.2f).AsButton();
        popup.collectButton = panel.AddCollectButton();
        return popup;
    });

    /// <summary>Adds a parcel that rocks to and fro every other second.</summary>
    private static void AddRockingPresent(this Widget panel)
    {
        Widget present = panel.Put(GiftClosed, 0, -118).Scaled(0.94f).AnimatedByTouch();

        // Each pair is a time in seconds, and the parcel's angle then.
        present.GameObject.Animate(new AnimationClip("Rocking") { Loops = true, Length = 2.2f }
            .Angle(AnimationClip.ITSELF, (0, 0), (0.15f, 8), (0.35f, -8), (0.55f, 6), (0.75f, -4), (0.9f, 0)));
    }

    /// <summary>Adds the button that collects the gift, with a hand that points at it.</summary>
    private static Button AddCollectButton(this Widget panel)
    {
        Widget collect = panel.Put(ButtonCollect, 90, 240).Scaled(1.56f);
        Button button = collect.AsButton();

        // Each pair is a time in seconds, and the size of the hand then.
        collect.Put(HandPoint, 22, 24).Scaled(0.56f).GameObject.Animate(new AnimationClip("Pointing") { Loops = true }
            .Scale(AnimationClip.ITSELF, (0, 0.6f), (0.45f, 0.5f), (0.9f, 0.6f)));
        return button;
    }

    /// <param name="day">The index of the day in the week.</param>
    private static void AddDay(this Widget week, int day)
    {
        const int MIDDLE_DAY = DailyGiftManagerData.DAY_COUNT / 2;

        // DailyGiftMenu.Icon finds the first four pictures by their order: the card, a shine, the gift and a check mark.
        Widget card = week.Put(DayCard, (day - MIDDLE_DAY) * DAY_WIDTH).Named($"Day {day + 1}");
        card.Put(GiftShine, 0, 4);
        card.Put(DayGift, 0, 4).AnimatedByTouch();
        card.Put(DayTick, 50, 62);
        card.Put(_pennants[day], 0, -82);
        card.AddText(DailyGiftMenu.DAY_KEY_PREFIX + (day + 1), size: 28, Palette.Plum, x: 0, y: 114).Sized(DAY_WIDTH - 12, 42);
    }

    /// <summary>
    /// Makes a picture play an animation when it is touched. Which one depends on what it shows then: somebody peeps out of a parcel, and
    /// the dinosaur of the first day leaps.
    /// </summary>
    private static Widget AnimatedByTouch(this Widget picture)
    {
        PlayfulPicture playful = picture.Touchable().Add<PlayfulPicture>();
        playful.picture = picture.Image;
        playful.sound = Sounds.Tap.Cushion;

        // Every picture gets all of these, because a card shows a parcel at first and the gift later. The one for what is shown is played.
        playful.flipBooks =
        [
            Peeping(GiftClosed, GiftPeek1, GiftPeek2, GiftPeek3),
            Peeping(DayGift, DayGift1, DayGift2, DayGift3),
            new()
            {
                picture = Pictures.Gifts.TRex,
                frames = [Pictures.Gifts.TRex1, Pictures.Gifts.TRex2, Pictures.Gifts.TRex3],
                seconds = [0.12f, 0.35f, 0.5f],
                sound = Sounds.Animal.Dinosaur,
            },
        ];
        return picture;

        static PlayfulPicture.FlipBook Peeping(Picture closed, params Picture[] frames) => new()
        {
            picture = closed,
            frames = [.. frames.Select(frame => frame.Value)],
            seconds = [0.12f, 0.6f, 0.6f],
            sound = Sounds.Voice.Baby.Giggle,
        };
    }

    /// <summary>
    /// Adds the button that offers the gift again. It has a parent of its own, which is hidden while something else needs the corner.
    /// </summary>
    internal static void AddCollectLaterButton(this Widget layer) =>
        layer.AddPart("Corner buttons", -72, -72).AnchoredAt(1, 0).Put(ButtonLater).Named("Collect later").Touchable()
            .Add<MenuCollectLater>().giftPointerUpSound = Sounds.Ui.Click;

    /// <summary>Adds turning pieces of confetti around a window in the middle of the screen.</summary>
    internal static void AddConfetti(this Widget panel)
    {
        foreach ((int index, (float x, float y)) in _confettiPositions.Index())
        {
            int secondsPerTurn = 3 + index % 5; // from 3 to 7, so that the pieces don't turn in step
            panel.Put(_confetti[index % _confetti.Length], x, y).Turning(secondsPerTurn);
        }
    }
}
