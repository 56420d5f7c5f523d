namespace Framework.Core;

/// <summary>The screens of the toy phone. Saved files contain their numbers, so a new one goes to the end.</summary>
public enum ScreenType { None, Apps, Contacts, Mixed, Home, InstalledGames, Tooltips, Pizza, GoToStore }
