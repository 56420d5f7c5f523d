namespace Desktop.Tests;

/// <summary>A test of the Windows game, or of what Windows does its own way.</summary>
public sealed class WindowsFactAttribute : FactAttribute
{
    public WindowsFactAttribute()
    {
        if (!WindowsComputer.IsThere) Skip = "It needs Wine: scripts/play-windows runs it.";
    }
}
