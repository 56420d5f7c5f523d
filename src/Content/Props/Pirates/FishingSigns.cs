using static Content.Pictures.Fishing;

namespace Content.Pirates;

/// <summary>
/// What lies over the fishing game: the time, the points, the list of fish that count twice, the panel at the end of a round, and the
/// button that leads back to the ship.
/// </summary>
/// <remarks>
/// Positions are pixels, to the right and down, from a corner of the screen or from the middle of a panel. Keys of clips are seconds, each
/// with a scale or an angle.
/// </remarks>
internal static class FishingSigns
{
    private const float EDGE_DISTANCE = 62; // from the exit button and the list to the edges of the screen
    private const int NUMBER_SIZE = 44;

    private static readonly Vector2 _designedFor = new(1366, 768); // size of the screen in pixels; others show the signs larger or smaller
    private static readonly int[] _starScores = [1, 12, 25]; // the points that each star needs

    /// <summary>Makes the signs. They are hidden until the game shows them.</summary>
    /// <param name="listedFish">The picture of each kind of fish, in the order of their identifiers.</param>
    public static CorvelleMGCanvasManager Build(Picture[] listedFish)
    {
        Widget screen = Widget.Overlay("Fishing signs", CanvasOrder.PHONE_GAMES);
        screen.GameObject.GetRequiredComponent<CanvasScaler>().ReferenceSize = _designedFor;
        screen.GameObject.GetRequiredComponent<Canvas>().IsEnabled = false;
        CorvelleMGCanvasManager signs = screen.Add<CorvelleMGCanvasManager>();
        signs.fishCheckedSound = Sounds.Fishing.WantedFish;
        signs.trashCaughtSound = Sounds.Fishing.Rubbish;

        signs.progressBarTransform = screen.AddTimeBar();
        Widget score = screen.Put(Score, 486, 112).AtUpperLeft();
        signs.scoreTransform = score.AddNumber().Transform;
        Widget bestScore = screen.Put(BestScore, 716, 112).AtUpperLeft().Scaled(0.8f);
        signs.highScoreTransform = bestScore.AddNumber().Transform;
        Widget list = screen.Put(ListPanel, -326, EDGE_DISTANCE).AtUpperRight().Scaled(0.86f);
        signs.fishes = list.AddFishList(listedFish);
        signs.doubledSign = screen.AddDoubledSign();
        screen.AddPanel(signs);
        signs.exitButton = screen.Put(Exit, -EDGE_DISTANCE, EDGE_DISTANCE).AtUpperRight().Scaled(1.15f).AsButton();
        signs.exitButton.ShowWhilePressed(ExitPressed);
        return signs;
    }

    private static Widget AtUpperLeft(this Widget sign) => sign.AnchoredAt(0, 1);

    private static Widget AtUpperRight(this Widget sign) => sign.AnchoredAt(1, 1);

    /// <summary>Adds the bar that shows how much time is left, with a clock beside it.</summary>
    /// <returns>The part that fills the bar.</returns>
    private static Transform AddTimeBar(this Widget screen)
    {
        Widget bar = screen.AddPart("Time", 596, 42).AtUpperLeft();
        bar.Put(BarBack);
        Image fill = bar.Put(BarFill).Image;
        fill.Type = ImageType.Filled;
        fill.FillMethod = FillMethod.Horizontal;
        fill.FillOrigin = FillOrigin.Left;
        screen.Put(BarClock, 386, 44).AtUpperLeft();
        return fill.Transform;
    }

    /// <summary>Adds a number to a plate, to the right of the plate's symbol.</summary>
    private static Text AddNumber(this Widget plate)
    {
        Text number = plate.AddPart("Number", 26).Sized(width: 130, height: 56).AsText(NUMBER_SIZE, Palette.Plum);
        number.Value = "0";
        return number;
    }

    /// <summary>Adds a picture of each kind of fish, with a check mark on it. The game shows only some of them.</summary>
    private static Transform AddFishList(this Widget panel, Picture[] listedFish)
    {
        Widget fishes = panel.AddPart("Fishes").Stretched();
        HorizontalLayoutGroup row = fishes.Add<HorizontalLayoutGroup>();
        row.ControlsChildWidth = false;
        row.ControlsChildHeight = false;
        row.ChildAlignment = TextAnchor.MiddleCenter;
        row.Spacing = 4;
        AnimationClip popsUp = new AnimationClip("Pops up").Scale(AnimationClip.ITSELF, (0, 0), (0.2f, 1.6f), (0.35f, 1));
        foreach (Picture fish in listedFish)
        {
            Widget checkMark = fishes.Put(fish).Put(ListCheck, 30, 30);
            checkMark.GameObject.Animate(popsUp);
        }
        return fishes.Rect;
    }

    /// <summary>Adds the sign that flashes up when a fish counts twice.</summary>
    private static GameObject AddDoubledSign(this Widget screen)
    {
        Widget sign = screen.Put(BonusDouble, 330, 330).AtUpperLeft();
        sign.GameObject.Animate(new AnimationClip("Flashes")
            .Scale(AnimationClip.ITSELF, (0, 0), (0.25f, 2), (0.4f, 1.6f), (1.1f, 1.6f), (1.3f, 0))
            .Angle(AnimationClip.ITSELF, (0, -20), (0.4f, 8), (1.3f, 0)));
        sign.GameObject.IsActiveSelf = false;
        return sign.GameObject;
    }

    /// <summary>Adds the panel at the end of a round, with stars, the points and a button for another round.</summary>
    private static void AddPanel(this Widget screen, CorvelleMGCanvasManager signs)
    {
        Widget panel = screen.Put(AgainPanel, 20, 36).Touchable();
        panel.GameObject.Animate(new AnimationClip("Pops up").Scale(AnimationClip.ITSELF, (0, 0.4f), (0.2f, 1.08f), (0.32f, 1)));
        signs.playAgainPanelTrans = panel.Rect;
        signs.starScores = _starScores;
        signs.stars = [.. _starScores.Select((_, index) => panel.AddStar(index))];

        // The game takes the first number and the first button that it finds on the panel.
        panel.Put(Score, 0, -20).Scaled(1.2f).AddNumber();
        panel.Put(Again, 0, 114).AsButton().ShowWhilePressed(AgainPressed);
        panel.GameObject.IsActiveSelf = false;
    }

    /// <summary>Adds one of three stars, which stand side by side. They pop up one after another.</summary>
    private static GameObject AddStar(this Widget panel, int index)
    {
        bool isMiddle = index == 1;
        float x = (index - 1) * 140;
        float y = isMiddle ? -146 : -130;
        float appearsAfter = 0.4f + index * 0.35f; // seconds
        panel.Put(BonusStarEmpty, x, y);
        GameObject star = panel.Put(BonusStar, x, y).GameObject;
        star.Animate(new AnimationClip("Pops up")
            .Scale(AnimationClip.ITSELF, (0, 0), (appearsAfter, 0), (appearsAfter + 0.2f, 1.4f), (appearsAfter + 0.35f, 1)));
        return star;
    }

    /// <summary>Shows another picture of a button while a finger is on it.</summary>
    private static void ShowWhilePressed(this Button button, Picture pressed)
    {
        button.Transition = SelectableTransition.SpriteSwap;
        button.Sprites = new StateSprites { Pressed = pressed };
    }
}
