using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>The canvas that outlives the main scene: a car drives down the street under a tip while rooms change.</summary>
internal static class LoadingScreen
{
    private const float TRACK_WIDTH = 980, TRACK_Y = 313, FILL_WIDTH = TRACK_WIDTH - 10;

    public static void Build()
    {
        Widget canvas = Widget.Overlay("Lasting canvas", CanvasOrder.LOADING_SCREEN);
        AddVersionLabel(canvas);

        Widget screen = canvas.Cover("Loading screen", Palette.Sky);
        screen.Put(LoadingBack);
        AddRoad(screen.Part("Road", -FILL_WIDTH / 2, TRACK_Y));
        screen.Say(Texts.LOADING, 26, Palette.Cream, 0, TRACK_Y + 40).Sized(TRACK_WIDTH, 48);

        Widget tip = screen.Put(TipDoor, 0, -128);
        tip.Image.Sprite = null;
        screen.Add<LoadingScreenHandler>().tooltipsGameObject = tip.GameObject;
        screen.GameObject.IsActiveSelf = false;
    }

    // It is what makes the canvas last, and what removes a second one after a reload of the game.
    private static void AddVersionLabel(Widget canvas)
    {
        Widget label = canvas.Part("Version", 0, -12).From(0.5f, 0).Sized(200, 24);
        Text text = label.Write(14, Palette.Plum with { A = 0.45f });
        text.IsEnabled = false;
        label.Add<UIVersion>().Text = text;
    }

    // Nobody knows how long a load takes: the car sets off fast, and crawls the last bit.
    private static void AddRoad(Widget road)
    {
        road.Put(LoadingTrack, FILL_WIDTH / 2).Sized(TRACK_WIDTH, 28);
        Widget fill = road.Part("Fill");
        fill.Put(LoadingFill, FILL_WIDTH / 2).Sized(FILL_WIDTH, 18);
        Widget car = road.Part("Car", 0, -7);
        car.Put(LoadingCar).GameObject.Animate(new AnimationClip("Rattle") { Loops = true }
            .Angle("", (0, -1.2f), (0.13f, 1.2f), (0.26f, -1.2f)));

        road.GameObject.Animate(new AnimationClip("Drive").Scale("Fill", Along(part => new Vector2(part, 1)))
            .X("Car", Along(part => part * FILL_WIDTH)));

        static Key<T>[] Along<T>(Func<float, T> at) => [(0, at(0.1f)), (0.7f, at(0.8f), Ease.OutQuad), (5, at(1), Ease.OutQuad)];
    }
}
