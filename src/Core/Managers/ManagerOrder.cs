namespace Framework.Core.Managers;

/// <summary>The order in which the <see cref="ManagerRunner"/> calls the managers. The lowest number comes first.</summary>
public static class ManagerOrder
{
    public const int APP_MANAGER = -50;
    public const int INPUT_MANAGER = -40;
    public const int SLIDE_MANAGER = -30;
    public const int MENU_MANAGER = -20;
    public const int SAVE_MANAGER = -10;
    public const int FREEMIUM_MANAGER = 0; // adverts
    public const int ROOM_MANAGER = 10;
    public const int SOUND_MANAGER = 20;
    public const int QUALITY_MANAGER = 30;
    public const int COREAPP_MANAGER = 40;
    public const int DAILYGIFT_MANAGER = 50;
    public const int ENVIRONMENT_MANAGER = 60;
    public const int PHONE_SYSTEM_MANAGER = 70;
    public const int STREET_TRUCKS_MANAGER = 80;
    public const int SKINS_MANAGER = 90;
    public const int STREET_MANAGER = 100;
    public const int CORVELLE_MANAGER = 246; // gives people fish tails under water
}
