namespace Engine;

/// <summary>Something that can be switched on and off by itself, while its object stays active.</summary>
public interface ISwitchable
{
    bool IsEnabled { get; set; }
}
