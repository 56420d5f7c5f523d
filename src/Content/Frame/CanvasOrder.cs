namespace Content;

/// <summary>The canvases over the world, back to front.</summary>
public static class CanvasOrder
{
    public const int GAME = 0;
    public const int PHONE_GAMES = 50;
    public const int LOADING_SCREEN = 100;
    public const int SPLASH = 200;

    /// <summary>Over the game's own menus, and under its loading screen.</summary>
    public const int PROMOTION = 60;
    public const int PROMOTION_PAGES = 70;

    /// <summary>Over the splash too, which stands still behind them when the disk is full.</summary>
    public const int SERVICE_POPUPS = 300;

    /// <summary>One of those popups leads to it.</summary>
    public const int PARENTS_GATE = 400;

    /// <summary>The device lays them over all that the game shows.</summary>
    public const int ADVERTS = 450;

    /// <summary>Over whatever it has brought about.</summary>
    public const int DEVELOPER_PAGE = 500;
}
