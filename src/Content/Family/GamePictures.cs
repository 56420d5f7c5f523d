namespace Content;

/// <summary>What the family's games look like before a file host has told more.</summary>
public static class GamePictures
{
    /// <summary>The game's square icon; none for a game that came out after this one.</summary>
    public static Picture? IconOf(string identifier) =>
        Pictures.Find($"promo/{(identifier == App.IDENTIFIER ? "talloway" : identifier[(identifier.LastIndexOf('.') + 1)..])}-icon");
}
