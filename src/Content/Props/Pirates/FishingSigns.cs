using static Content.Pictures.Fishing;

namespace Content.Pirates;

/// <summary>What lies over the fishing game: the time, the points, the five fish that count twice, and the way out.</summary>
internal static class FishingSigns
{
    private const float EDGE = 62;
    private const float LIST_SCALE = 0.86f;
    private const int NUMBER_SIZE = 44;
    private static readonly Vector2 _designedFor = new(1366, 768);
    private static readonly int[] _starScores = [1, 12, 25];

    private static readonly Picture[] _list =
        [ListEel, ListOctopus, ListKoi, ListMoon, ListRainbow, ListShark, ListSwordfish, ListKing];

    public static CorvelleMGCanvasManager Build()
    {
        Widget screen = Widget.Overlay("Fishing signs", CanvasOrder.PHONE_GAMES);
        screen.GameObject.GetRequiredComponent<CanvasScaler>().ReferenceSize = _designedFor;
        screen.GameObject.GetRequiredComponent<Canvas>().IsEnabled = false;
        CorvelleMGCanvasManager signs = screen.Add<CorvelleMGCanvasManager>();
        signs.fishCheckedSound = Sounds.Fishing.OnTheList;
        signs.trashCaughtSound = Sounds.Fishing.Rubbish;

        Widget squeezed = screen.Part("Time", 596, 42).From(0, 1);
        squeezed.Put(BarBack);
        Image left = squeezed.Put(BarFill).Image;
        left.Type = ImageType.Filled;
        left.FillMethod = FillMethod.Horizontal;
        left.FillOrigin = FillOrigin.Left;
        signs.progressBarTransform = left.Transform;
        screen.Put(BarClock, 386, 44).From(0, 1);

        signs.scoreTransform = screen.Put(Score, 486, 112).From(0, 1).AddNumber().Transform;
        signs.highScoreTransform = screen.Put(BestScore, 716, 112).From(0, 1).Scaled(0.8f).AddNumber().Transform;
        signs.fishes = screen.Put(ListPanel, -326, EDGE).From(1, 1).Scaled(LIST_SCALE).AddList();
        signs.doubled = screen.AddFlash();
        screen.AddPanel(signs);
        signs.exitButton = screen.Put(Exit, -EDGE, EDGE).From(1, 1).Scaled(1.15f).Pressable();
        signs.exitButton.Showing(ExitPressed);
        return signs;
    }

    private static Text AddNumber(this Widget plate)
    {
        Text number = plate.Part("Number", 26).Sized(130, 56).Write(NUMBER_SIZE, Palette.Plum);
        number.Value = "0";
        return number;
    }

    private static Transform AddList(this Widget panel)
    {
        Widget fishes = panel.Part("Fishes").Stretched();
        HorizontalLayoutGroup row = fishes.Add<HorizontalLayoutGroup>();
        row.ControlsChildWidth = false;
        row.ControlsChildHeight = false;
        row.ChildAlignment = TextAnchor.MiddleCenter;
        row.Spacing = 4;
        AnimationClip popsUp = new AnimationClip("Pops up").Scale("", (0, 0), (0.2f, 1.6f), (0.35f, 1));
        foreach (Picture kind in _list) fishes.Put(kind).Put(ListCheck, 30, 30).GameObject.Animate(popsUp);
        return fishes.Rect;
    }

    private static GameObject AddFlash(this Widget screen)
    {
        Widget flash = screen.Put(BonusDouble, 330, 330).From(0, 1);
        flash.GameObject.Animate(new AnimationClip("Flashes")
            .Scale("", (0, 0), (0.25f, 2), (0.4f, 1.6f), (1.1f, 1.6f), (1.3f, 0)).Angle("", (0, -20), (0.4f, 8), (1.3f, 0)));
        flash.GameObject.IsActiveSelf = false;
        return flash.GameObject;
    }

    private static void AddPanel(this Widget screen, CorvelleMGCanvasManager signs)
    {
        Widget panel = screen.Put(AgainPanel, 20, 36).Touchable();
        panel.GameObject.Animate(new AnimationClip("Pops up").Scale("", (0, 0.4f), (0.2f, 1.08f), (0.32f, 1)));
        signs.playAgainPanelTrans = panel.Rect;
        signs.starScores = _starScores;
        signs.stars = [.. _starScores.Select((_, index) => panel.AddStar(index))];
        panel.Put(Score, 0, -20).Scaled(1.2f).AddNumber();
        panel.Put(Again, 0, 114).Pressable().Showing(AgainPressed);
        panel.GameObject.IsActiveSelf = false;
    }

    // One after the other, each with a bounce.
    private static GameObject AddStar(this Widget panel, int index)
    {
        float x = (index - 1) * 140;
        float y = index == 1 ? -146 : -130;
        float comes = 0.4f + index * 0.35f;
        panel.Put(BonusStarEmpty, x, y);
        GameObject star = panel.Put(BonusStar, x, y).GameObject;
        star.Animate(new AnimationClip("Pops up").Scale("", (0, 0), (comes, 0), (comes + 0.2f, 1.4f), (comes + 0.35f, 1)));
        return star;
    }

    private static void Showing(this Button button, Picture pressed)
    {
        button.Transition = SelectableTransition.SpriteSwap;
        button.Sprites = new StateSprites { Pressed = pressed };
    }
}
