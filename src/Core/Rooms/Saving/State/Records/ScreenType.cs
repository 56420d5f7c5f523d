namespace Framework.Core;

/// <summary>The screens of the phone. Files hold their numbers.</summary>
public enum ScreenType { None, Apps, Contacts, Mixed, Home, InstalledGames, Tooltips, Pizza, GoToStore }
