namespace Desktop.Tests;

/// <summary>Marks a test that starts a program on a virtual screen of its own.</summary>
public sealed class WindowFactAttribute : FactAttribute
{
    public WindowFactAttribute()
    {
        if (!OperatingSystem.IsLinux()) Skip = "It needs a virtual X screen, which only Linux has.";
    }
}
