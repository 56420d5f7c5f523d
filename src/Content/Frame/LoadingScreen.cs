using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>The canvas that outlives the main scene: a car drives down the street under a tip while rooms change.</summary>
internal static class LoadingScreen
{
    private const float TRACK_WIDTH = 980;
    private const float TRACK_Y = 313;
    private const float FILL_WIDTH = TRACK_WIDTH - 10;
    private const float SUN_X = -560;
    private const float SUN_Y = -250;

    private static readonly Color _asphalt = Color.Hex(0xa3a2b8);
    private static readonly Color _dusk = Color.Hex(0x7c76b0);
    private static readonly (float X, float Y)[] _stars =
        [(-850, -310), (-720, -220), (-660, -340), (-440, -330), (-410, -140), (400, -170), (490, -330), (720, -340), (830, -120)];

    /// <param name="isShown">From the start: another game has called this one, and the child is on the way.</param>
    public static void Build(bool isShown = false)
    {
        Widget canvas = Widget.Overlay("Lasting canvas", CanvasOrder.LOADING_SCREEN);
        AddVersionLabel(canvas);

        Widget screen = canvas.Cover("Loading screen", Palette.Sky);
        AddTown(screen);
        AddRoad(screen.Part("Road", -FILL_WIDTH / 2, TRACK_Y));
        screen.Say(Texts.LOADING, 26, Palette.Cream, 0, TRACK_Y + 40).Sized(TRACK_WIDTH, 48);

        Widget tip = screen.Put(TipDoor, 0, -128);
        tip.Image.Sprite = null;
        screen.Add<LoadingScreenHandler>().tooltipsGameObject = tip.GameObject;
        tip.GameObject.IsActiveSelf = false;
        screen.GameObject.IsActiveSelf = isShown;
    }

    // It is night there too: between two dark rooms, a sunny street would dazzle.
    private static void AddTown(Widget screen)
    {
        Widget ground = screen.Cover("Ground", _asphalt); // an upright window is higher than the picture
        ground.Rect.AnchorMax = new Vector2(1, 0.5f);
        Widget town = screen.Put(LoadingBack);
        Widget day = screen.Part("By day");
        Widget night = screen.Part("By night");
        day.Put(Pictures.Sky.SunRays, SUN_X, SUN_Y);
        day.Put(Pictures.Sky.Sun, SUN_X, SUN_Y).Scaled(1.2f);
        night.Put(Pictures.Sky.Moon, SUN_X, SUN_Y).Scaled(1.3f);
        foreach ((float x, float y) in _stars) night.Put(Pictures.Sky.Star, x, y);

        // It outlives the managers whose news the rooms hear, so it asks for the hour whenever it is shown.
        screen.Add<MonoBehaviourEvents>().OnEnabled += _ => Show(Hours.IsNight);
        Show(isNight: false);

        void Show(bool isNight)
        {
            Color light = isNight ? _dusk : Color.White;
            screen.Image.Color = Palette.Sky * light;
            ground.Image.Color = _asphalt * light;
            town.Image.Color = light;
            day.GameObject.IsActiveSelf = !isNight;
            night.GameObject.IsActiveSelf = isNight;
        }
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
