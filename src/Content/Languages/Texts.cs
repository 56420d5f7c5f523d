namespace Content;

/// <summary>The keys of all that the game says. <c>scripts/add-text</c> puts a new one into every language's file.</summary>
public static class Texts
{
    public const string BATTERY_SAVING = "popup_battery_optimization_lumaret";
    public const string COMING_SOON = "coming_soon";
    public const string DAY_1 = DailyGiftMenu.DAY_KEY_PREFIX + "1";
    public const string DAY_2 = DailyGiftMenu.DAY_KEY_PREFIX + "2";
    public const string DAY_3 = DailyGiftMenu.DAY_KEY_PREFIX + "3";
    public const string DAY_4 = DailyGiftMenu.DAY_KEY_PREFIX + "4";
    public const string DAY_5 = DailyGiftMenu.DAY_KEY_PREFIX + "5";
    public const string DAY_6 = DailyGiftMenu.DAY_KEY_PREFIX + "6";
    public const string DAY_7 = DailyGiftMenu.DAY_KEY_PREFIX + "7";
    public const string GAME_TITLE = "game_title";
    public const string GET_CORE_APP = "popup_game_sharing_lumaret";
    public const string LOADING = "loading";
    public const string NO_INTERNET = Framework.UI.UIScreenManager.NO_INTERNET_KEY;
    public const string NO_SPACE = "error_messages_no_space";
    public const string SIGN_KITCHEN = "sign_kitchen";
    public const string SIGN_OUTSIDE = "sign_outside";
    public const string SIGN_WELCOME = "sign_welcome";
    public const string TODAY = DailyGiftMenu.LOCALIZATION_KEY;
}
