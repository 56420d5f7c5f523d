using static Content.Pictures.Fishing;

namespace Content.Pirates;

/// <summary>
/// What lies over the fishing game: the time, the points, the list of fish that count twice, the panel at the end of a round, and the
/// button that leads back to the ship.
/// </summary>
internal static class FishingSigns
{
    private const float EDGE_DISTANCE = 62; // pixels of the list and the exit button from the edges of the screen
    private const float LIST_SCALE = 0.86f;
    private const int NUMBER_SIZE = 44;
    private static readonly Vector2 _designedFor = new(1366, 768); // size of the screen in pixels; others show the signs larger or smaller
    private static readonly int[] _starScores = [1, 12, 25]; // the points that each star needs

    // In the order of the kinds of fish in FishingLake.
    private static readonly Picture[] _listedFish =
        [ListEel, ListOctopus, ListKoi, ListMoon, ListRainbow, ListShark, ListSwordfish, ListKing];

    public static CorvelleMGCanvasManager Build()
    {
        Widget screen = Widget.Overlay("Fishing signs", CanvasOrder.PHONE_GAMES);
        screen.GameObject.GetRequiredComponent<CanvasScaler>().ReferenceSize = _designedFor;
        screen.GameObject.GetRequiredComponent<Canvas>().IsEnabled = false;
        CorvelleMGCanvasManager signs = screen.Add<CorvelleMGCanvasManager>();
        signs.fishCheckedSound = Sounds.Fishing.OnTheList;
        signs.trashCaughtSound = Sounds.Fishing.Rubbish;

        signs.progressBarTransform = screen.AddTimeBar();
        signs.scoreTransform = screen.Put(Score, 486, 112).AnchoredAt(0, 1).AddNumber().Transform;
        signs.highScoreTransform = screen.Put(BestScore, 716, 112).AnchoredAt(0, 1).Scaled(0.8f).AddNumber().Transform;
        signs.fishes = screen.Put(ListPanel, -326, EDGE_DISTANCE).AnchoredAt(1, 1).Scaled(LIST_SCALE).AddFishList();
        signs.doubledSign = screen.AddDoubledSign();
        screen.AddPanel(signs);
        signs.exitButton = screen.Put(Exit, -EDGE_DISTANCE, EDGE_DISTANCE).AnchoredAt(1, 1).Scaled(1.15f).AsButton();
        signs.exitButton.ShowWhilePressed(ExitPressed);
        return signs;
    }

    /// <summary>Adds the bar that shows how much time is left, with a clock beside it.</summary>
    /// <returns>The part that fills the bar.</returns>
    private static Transform AddTimeBar(this Widget screen)
    {
        Widget bar = screen.AddPart("Time", 596, 42).AnchoredAt(0, 1);
        bar.Put(BarBack);
        Image fill = bar.Put(BarFill).Image;
        fill.Type = ImageType.Filled;
        fill.FillMethod = FillMethod.Horizontal;
        fill.FillOrigin = FillOrigin.Left;
        screen.Put(BarClock, 386, 44).AnchoredAt(0, 1);
        return fill.Transform;
    }

    private static Text AddNumber(this Widget plate)
    {
        Text number = plate.AddPart("Number", 26).Sized(130, 56).AsText(NUMBER_SIZE, Palette.Plum);
        number.Value = "0";
        return number;
    }

    /// <summary>Adds a picture of each kind of fish, with a check mark on it. The game shows only some of them.</summary>
    private static Transform AddFishList(this Widget panel)
    {
        Widget fishes = panel.AddPart("Fishes").Stretched();
        HorizontalLayoutGroup row = fishes.Add<HorizontalLayoutGroup>();
        row.ControlsChildWidth = false;
        row.ControlsChildHeight = false;
        row.ChildAlignment = TextAnchor.MiddleCenter;
        row.Spacing = 4;
        AnimationClip popsUp = new AnimationClip("Pops up").Scale("", (0, 0), (0.2f, 1.6f), (0.35f, 1));
        foreach (Picture fish in _listedFish)
        {
            Widget checkMark = fishes.Put(fish).Put(ListCheck, 30, 30);
            checkMark.GameObject.Animate(popsUp);
        }
        return fishes.Rect;
    }

    /// <summary>Adds the sign that flashes up when a fish counts twice.</summary>
    private static GameObject AddDoubledSign(this Widget screen)
    {
        Widget sign = screen.Put(BonusDouble, 330, 330).AnchoredAt(0, 1);
        sign.GameObject.Animate(new AnimationClip("Flashes")
            .Scale("", (0, 0), (0.25f, 2), (0.4f, 1.6f), (1.1f, 1.6f), (1.3f, 0)).Angle("", (0, -20), (0.4f, 8), (1.3f, 0)));
        sign.GameObject.IsActiveSelf = false;
        return sign.GameObject;
    }

    /// <summary>Adds the panel at the end of a round, with stars, the points and a button for another round.</summary>
    private static void AddPanel(this Widget screen, CorvelleMGCanvasManager signs)
    {
        Widget panel = screen.Put(AgainPanel, 20, 36).Touchable();
        panel.GameObject.Animate(new AnimationClip("Pops up").Scale("", (0, 0.4f), (0.2f, 1.08f), (0.32f, 1)));
        signs.playAgainPanelTrans = panel.Rect;
        signs.starScores = _starScores;
        signs.stars = [.. _starScores.Select((_, index) => panel.AddStar(index))];
        panel.Put(Score, 0, -20).Scaled(1.2f).AddNumber();
        panel.Put(Again, 0, 114).AsButton().ShowWhilePressed(AgainPressed);
        panel.GameObject.IsActiveSelf = false;
    }

    /// <summary>Adds one of three stars. They pop up one after another, and the middle one is a little higher.</summary>
    private static GameObject AddStar(this Widget panel, int index)
    {
        float x = (index - 1) * 140;
        float y = index == 1 ? -146 : -130;
        float appearsAfter = 0.4f + index * 0.35f; // seconds
        panel.Put(BonusStarEmpty, x, y);
        GameObject star = panel.Put(BonusStar, x, y).GameObject;
        star.Animate(new AnimationClip("Pops up")
            .Scale("", (0, 0), (appearsAfter, 0), (appearsAfter + 0.2f, 1.4f), (appearsAfter + 0.35f, 1)));
        return star;
    }

    private static void ShowWhilePressed(this Button button, Picture pressed)
    {
        button.Transition = SelectableTransition.SpriteSwap;
        button.Sprites = new StateSprites { Pressed = pressed };
    }
}
