namespace Desktop.Tests;

/// <summary>Marks a test of the game on Windows.</summary>
public sealed class WindowsFactAttribute : FactAttribute
{
    public WindowsFactAttribute()
    {
        if (!WindowsComputer.IsThere) Skip = "It needs Wine: scripts/play-windows runs it.";
    }
}
