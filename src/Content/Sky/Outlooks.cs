using static Content.Pictures.Views;

namespace Content;

/// <summary>What a window or an open door looks out on.</summary>
public static class Outlooks
{
    private const float FALL_REPEATS = 240; // pixels
    private const float FALL_WIDE = 340; // pixels

    /// <summary>What is seen through a window with its pivot there, at this hour and in this weather.</summary>
    /// <param name="fair">
    /// That of a fair day. Beside it lie five more of its shape, called like it: <c>-night</c>, <c>-rain</c>, <c>-rain-night</c>,
    /// <c>-snow</c> and <c>-snow-night</c>.
    /// </param>
    public static Piece WindowView(this Piece scenery, Picture fair, float x, float y)
    {
        Piece window = scenery.Thing("Window", x, y);
        Piece view = window.Thing("View").Glowing(); // each picture has its own light: no lamp or curtain of the room counts
        view.MasksTo(fair);
        view.AddWeather(WeatherState.sunny, fair);
        view.AddWeather(WeatherState.rain, fair.Beside("-rain")).AddFall(FallingRain, fair.DrawnArea, seconds: 0.7f);
        view.AddWeather(WeatherState.snow, fair.Beside("-snow")).AddFall(FallingSnow, fair.DrawnArea, seconds: 6);
        return window;
    }

    private static Picture Beside(this Picture picture, string ending) => Pictures.Find(picture, ending) ??
        throw new InvalidOperationException($"'{picture.Path}' is seen through a window. Draw a '{picture.Path}{ending}' as well.");

    private static Piece AddWeather(this Piece view, WeatherState weather, Picture day)
    {
        Piece shown = view.Thing(weather.ToString()).Layers(day);
        view.AllNight().Fades(shown.Put(day.Beside("-night")));
        view.InWeather(weather).Shows(shown);
        return shown;
    }

    private static void AddFall(this Piece weather, Picture falling, Rect window, float seconds)
    {
        Piece fall = weather.Thing("Fall", Board.Pixels(window.Center.X), -Board.Pixels(window.Center.Y)).Thing("Falling");
        float beyond = MathF.Max(0, MathF.Ceiling(Board.Pixels(window.Width) / FALL_WIDE) - 1) * FALL_WIDE / 2;
        for (float x = -beyond; x <= beyond; x += FALL_WIDE) fall.Put(falling, x).Masked();
        fall.GameObject.Animate(
            new AnimationClip("Fall") { Loops = true }.Y("", (0, 0), (seconds, -Board.Units(FALL_REPEATS), Ease.Linear)));
    }
}
