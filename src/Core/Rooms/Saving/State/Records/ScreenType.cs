namespace Framework.Core;

/// <summary>The screens of the toy phone. Saved files contain their numbers.</summary>
public enum ScreenType
{
    None = 0,
    Apps = 1, // buttons that open other games of the family
    Contacts = 2, // people who come when they are called
    Mixed = 3, // the first screen, with all other tasks and the ways to the other screens
    Home = 4,
    InstalledGames = 5, // the games to which a vehicle can be sent
    Tooltips = 6,
    Pizza = 7, // the pizzas that can be ordered
    GoToStore = 8, // offers to install a game to which a vehicle was to be sent
}
