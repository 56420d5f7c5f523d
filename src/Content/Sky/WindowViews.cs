using static Content.Pictures.Views;

namespace Content;

/// <summary>Shows what is outside a window or an open door: the hour, the weather, and falling rain or snow.</summary>
public static class WindowViews
{
    // Pixels. The pictures of falling rain and snow are tiles. Each contains its pattern three times, one above the other, so that it still
    // covers a window when it has moved down by the height of one pattern.
    private const float PATTERN_HEIGHT = 240;
    private const float TILE_WIDTH = 340;

    /// <summary>Adds a window with its pivot at this position.</summary>
    /// <param name="fair">
    /// The view on a fair day. It also gives the window its shape. Five more pictures must have the same name with these endings:
    /// <c>-night</c>, <c>-rain</c>, <c>-rain-night</c>, <c>-snow</c> and <c>-snow-night</c>.
    /// </param>
    /// <returns>The window.</returns>
    public static Piece AddWindowView(this Piece scenery, Picture fair, float x, float y)
    {
        Piece window = scenery.AddGroup("Window", x, y);
        Piece view = window.AddGroup("View").Glowing(); // the room's lamps and curtains don't change the light outdoors
        view.WithMask(fair);

        view.AddWeather(WeatherState.sunny, fair);
        Piece rain = view.AddWeather(WeatherState.rain, fair.WithEnding("-rain"));
        rain.AddFall(FallingRain, fair.DrawnArea, secondsPerPattern: 0.7f);
        Piece snow = view.AddWeather(WeatherState.snow, fair.WithEnding("-snow"));
        snow.AddFall(FallingSnow, fair.DrawnArea, secondsPerPattern: 6);
        return window;
    }

    /// <summary>Finds the picture whose name is that of another one with an ending.</summary>
    private static Picture WithEnding(this Picture picture, string ending) => Pictures.Find(picture, ending) ??
        throw new InvalidOperationException($"'{picture.Path}' is seen through a window. Draw a '{picture.Path}{ending}' as well.");

    /// <summary>Adds the view in one weather, by day and by night. It is hidden in any other weather.</summary>
    private static Piece AddWeather(this Piece view, WeatherState weather, Picture day)
    {
        Piece shown = view.AddGroup(weather.ToString()).Layers(day);
        view.AtNightInScenery().Fades(shown.Put(day.WithEnding("-night")));
        view.InWeather(weather).Shows(shown);
        return shown;
    }

    /// <summary>
    /// Lets rain or snow fall past the window without end. The tiles move down by the height of their pattern, and then jump back unseen.
    /// </summary>
    /// <param name="window">The box of the window, in units from its pivot.</param>
    /// <param name="secondsPerPattern">How long the tiles move down before they jump back.</param>
    private static void AddFall(this Piece weather, Picture tile, Rect window, float secondsPerPattern)
    {
        Piece middle = weather.AddGroup("Fall", Board.Pixels(window.Center.X), -Board.Pixels(window.Center.Y));
        Piece falling = middle.AddGroup("Falling");

        int tiles = Math.Max(1, (int)MathF.Ceiling(Board.Pixels(window.Width) / TILE_WIDTH)); // side by side
        float firstX = -(tiles - 1) * TILE_WIDTH / 2;
        for (int i = 0; i < tiles; i++) falling.Put(tile, firstX + i * TILE_WIDTH).ClippedToMask();

        AnimationClip fall = new("Fall") { Loops = true };
        fall.Y(AnimationClip.ITSELF, (0, 0), (secondsPerPattern, -Board.Units(PATTERN_HEIGHT), Ease.Linear)); // moves the tiles' own group
        falling.GameObject.Animate(fall);
    }
}
