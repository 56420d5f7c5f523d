namespace Content;

/// <summary>
/// The order in which the screen's canvases are drawn over the place and over each other. A canvas with a higher number is in front.
/// </summary>
public static class CanvasOrder
{
    public const int GAME = 0; // the menus and the toy phone
    public const int PHONE_GAMES = 50;
    public const int PROMOTION = 60; // icons of the family's other games
    public const int PROMOTION_PAGES = 70; // opened by those icons
    public const int LOADING_SCREEN = 100;
    public const int SPLASH = 200;
    public const int SERVICE_POPUPS = 300; // in front of the splash, which waits while a popup says that the disk is full
    public const int PARENTS_GATE = 400; // opened by one of the service popups
    public const int ADVERTS = 450; // on a real device, the system draws adverts in front of the whole game
    public const int DEVELOPER_PAGE = 500; // stays within reach, whatever its switches have caused
}
