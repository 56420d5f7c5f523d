using static Content.Pictures.Views;

namespace Content;

/// <summary>
/// What a window looks out on, in each weather by day and by night. All its pictures share one shape and pivot.
/// </summary>
public sealed record Outlook(
    (Picture Day, Picture Night) Fair, (Picture Day, Picture Night) Rainy, (Picture Day, Picture Night) Snowy)
{
    private const float FALL_REPEATS = 240, FALL_WIDE = 340; // pixels

    /// <summary>For the wide window of living room and kitchen.</summary>
    public static Outlook Hills => new(
        (Pictures.LivingRoom.WindowViewDay, Pictures.LivingRoom.WindowViewNight),
        (HillsRain, HillsRainNight), (HillsSnow, HillsSnowNight));

    /// <summary>For the bedroom's arched window.</summary>
    public static Outlook Arch =>
        new((Pictures.Bedroom.WindowDay, Pictures.Bedroom.WindowNight), (ArchRain, ArchRainNight), (ArchSnow, ArchSnowNight));

    /// <summary>A round window, with its frame.</summary>
    public static Outlook Porthole =>
        new((PortholeDay, PortholeNight), (PortholeRain, PortholeRainNight), (PortholeSnow, PortholeSnowNight))
        {
            Frame = PortholeFrame,
        };

    /// <summary>The portholes of the pirates' ship, whose frames are added with what hangs on its walls.</summary>
    public static Outlook Sea => new(
        (Pictures.ShipGalley.PortholeDay, Pictures.ShipGalley.PortholeNight),
        (Pictures.ShipGalley.PortholeRain, Pictures.ShipGalley.PortholeRainNight),
        (Pictures.ShipGalley.PortholeSnow, Pictures.ShipGalley.PortholeSnowNight));

    /// <summary>For the castle's high window.</summary>
    public static Outlook Castle => new(
        (Pictures.Ballroom.WindowDay, Pictures.Ballroom.WindowNight),
        (Pictures.Ballroom.WindowRain, Pictures.Ballroom.WindowRainNight),
        (Pictures.Ballroom.WindowSnow, Pictures.Ballroom.WindowSnowNight));

    /// <summary>Through an open door of the house.</summary>
    public static Outlook Door =>
        new((Pictures.LivingRoom.DoorView, DoorNight), (DoorRain, DoorRainNight), (DoorSnow, DoorSnowNight));

    public static Outlook ShopDoor =>
        new((Pictures.Shop.DoorView, ShopDoorNight), (ShopDoorRain, ShopDoorRainNight), (ShopDoorSnow, ShopDoorSnowNight));

    public Picture? Frame { get; init; }

    internal Piece AddTo(Piece window)
    {
        Piece view = window.Thing("View").Glowing(); // each picture has its own light: no lamp or curtain of the room counts
        view.MasksTo(Fair.Day);
        AddWeather(view, WeatherState.sunny, Fair);
        AddFall(AddWeather(view, WeatherState.rain, Rainy), FallingRain, seconds: 0.7f);
        AddFall(AddWeather(view, WeatherState.snow, Snowy), FallingSnow, seconds: 6);
        return Frame is null ? window : window.Layers(Frame);
    }

    private static Piece AddWeather(Piece view, WeatherState weather, (Picture Day, Picture Night) pictures)
    {
        Piece shown = view.Thing(weather.ToString()).Layers(pictures.Day);
        view.AllNight().Fades(shown.Put(pictures.Night));
        view.InWeather(weather).Shows(shown);
        return shown;
    }

    private void AddFall(Piece weather, Picture falling, float seconds)
    {
        Rect window = Fair.Day.DrawnArea;
        Piece fall = weather.Thing("Fall", Board.Pixels(window.Center.X), -Board.Pixels(window.Center.Y)).Thing("Falling");
        float beyond = MathF.Max(0, MathF.Ceiling(Board.Pixels(window.Width) / FALL_WIDE) - 1) * FALL_WIDE / 2;
        for (float x = -beyond; x <= beyond; x += FALL_WIDE) fall.Put(falling, x).Masked();
        fall.GameObject.Animate(
            new AnimationClip("Fall") { Loops = true }.Y("", (0, 0), (seconds, -Board.Units(FALL_REPEATS), Ease.Linear)));
    }
}
