namespace Content;

/// <summary>The end that keeps secrets: the code lock, the cask with the digits, and the chest with its puzzles.</summary>
internal static class CellarPuzzles
{
    public static void AddCellarPuzzles(this Stage room)
    {
    }
}
