namespace Engine;

/// <summary>Whatever has a switch of its own, apart from its object's active flag.</summary>
public interface ISwitchable
{
    bool IsEnabled { get; set; }
}
