namespace Desktop.Tests;

/// <summary>A test that starts a program on a virtual screen of its own.</summary>
public sealed class WindowFactAttribute : FactAttribute
{
    public WindowFactAttribute()
    {
        if (!OperatingSystem.IsLinux()) Skip = "It needs a virtual X screen, which only Linux has.";
    }
}
