using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// The loading screen, which covers the game while one room is replaced by another: a car drives along a street, below a picture that shows
/// something to try out in the next room. Its canvas stays when the main scene is unloaded.
/// </summary>
internal static class LoadingScreen
{
    // All positions are in pixels from the middle of the screen.
    private const float ROAD_Y = 313;
    private const float ROAD_WIDTH = 980;
    private const float DRIVE_WIDTH = ROAD_WIDTH - 10; // how far the car gets, just short of the road's rim
    private const float SUN_X = -560; // the moon takes the sun's place at night
    private const float SUN_Y = -250;

    private static readonly Color _asphalt = Color.Hex(0xa3a2b8);
    private static readonly Color _nightTint = Color.Hex(0x7c76b0);
    private static readonly (float X, float Y)[] _stars =
        [(-850, -310), (-720, -220), (-660, -340), (-440, -330), (-410, -140), (400, -170), (490, -330), (720, -340), (830, -120)];

    /// <param name="isShown">
    /// Whether the screen is visible at once. It is when another game has opened this one, because the child then goes straight to a room.
    /// </param>
    public static void Build(bool isShown = false)
    {
        Widget canvas = Widget.Overlay("Lasting canvas", CanvasOrder.LOADING_SCREEN);
        AddVersionLabel(canvas);

        Widget screen = canvas.AddCover("Loading screen", Palette.Sky);
        AddTown(screen);
        AddRoad(screen.AddPart("Road", -DRIVE_WIDTH / 2, ROAD_Y));
        screen.AddText(Texts.LOADING, size: 26, Palette.Cream, x: 0, ROAD_Y + 40).Sized(ROAD_WIDTH, 48);
        AddTip(screen);
        screen.GameObject.IsActiveSelf = isShown;
    }

    /// <summary>
    /// Adds the small version number of the main menu. It is on this canvas because <see cref="UIVersion"/> also keeps the canvas when the
    /// scene changes, and removes the second canvas that is built when the game starts over.
    /// </summary>
    private static void AddVersionLabel(Widget canvas)
    {
        Widget label = canvas.AddPart("Version", 0, -12).AnchoredAt(0.5f, 0).Sized(200, 24);
        Text text = label.AsText(size: 14, Palette.Plum with { A = 0.45f });
        text.IsEnabled = false;
        label.Add<UIVersion>().Text = text;
    }

    private static void AddTown(Widget screen)
    {
        // The street goes on below the picture of the town, which is too low for an upright window.
        Widget ground = screen.AddCover("Ground", _asphalt);
        ground.Rect.AnchorMax = new Vector2(1, 0.5f);

        Widget town = screen.Put(LoadingBack);
        Widget day = screen.AddPart("By day");
        Widget night = screen.AddPart("By night");
        day.Put(Pictures.Sky.SunRays, SUN_X, SUN_Y);
        day.Put(Pictures.Sky.Sun, SUN_X, SUN_Y).Scaled(1.2f);
        night.Put(Pictures.Sky.Moon, SUN_X, SUN_Y).Scaled(1.3f);
        foreach ((float x, float y) in _stars) night.Put(Pictures.Sky.Star, x, y);

        // The managers that tell rooms about nightfall are replaced when the game starts over, but this screen stays. So it doesn't listen
        // to them, and looks up the hour each time it is shown.
        screen.Add<MonoBehaviourEvents>().OnEnabled += _ => ShowHour(HoursAndWeather.IsNight);
        ShowHour(isNight: false);

        // At night the town is dark, because a sunny street between two dark rooms would dazzle.
        void ShowHour(bool isNight)
        {
            Color light = isNight ? _nightTint : Color.White;
            screen.Image.Color = Palette.Sky * light;
            ground.Image.Color = _asphalt * light;
            town.Image.Color = light;
            day.GameObject.IsActiveSelf = !isNight;
            night.GameObject.IsActiveSelf = isNight;
        }
    }

    /// <summary>
    /// Adds the car, and the stripe that it draws behind itself. Nobody knows how long loading takes, so this is no true progress bar: the
    /// car sets off fast, slows down, and stops at the end of the road after five seconds.
    /// </summary>
    /// <param name="road">The left end of the road.</param>
    private static void AddRoad(Widget road)
    {
        const string STRIPE = "Fill";
        const string CAR = "Car";

        road.Put(LoadingTrack, DRIVE_WIDTH / 2).Sized(ROAD_WIDTH, 28);
        Widget stripe = road.AddPart(STRIPE);
        stripe.Put(LoadingFill, DRIVE_WIDTH / 2).Sized(DRIVE_WIDTH, 18);
        Widget car = road.AddPart(CAR, 0, -7);
        car.Put(LoadingCar).GameObject.Animate(new AnimationClip("Rattle") { Loops = true }
            .Angle(AnimationClip.ITSELF, (0, -1.2f), (0.13f, 1.2f), (0.26f, -1.2f)));

        road.GameObject.Animate(new AnimationClip("Drive")
            .Scale(STRIPE, Drive(progress => new Vector2(progress, 1)))
            .X(CAR, Drive(progress => progress * DRIVE_WIDTH)));

        // The keys are seconds, and the progress is a share of the road.
        static Key<T>[] Drive<T>(Func<float, T> valueAt) =>
            [(0, valueAt(0.1f)), (0.7f, valueAt(0.8f), Ease.OutQuad), (5, valueAt(1), Ease.OutQuad)];
    }

    /// <summary>Adds the place for a tip. The handler puts in a picture of the next room's tips (<see cref="Tips"/>).</summary>
    private static void AddTip(Widget screen)
    {
        Widget tip = screen.Put(TipDoor, 0, -128); // this picture only gives its size, which all tips have
        tip.Image.Sprite = null;
        screen.Add<LoadingScreenHandler>().tooltipsGameObject = tip.GameObject;
        tip.GameObject.IsActiveSelf = false;
    }
}
