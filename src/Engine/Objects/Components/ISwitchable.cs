namespace Engine;

/// <summary>Something that can be switched off while its object stays active.</summary>
public interface ISwitchable
{
    bool IsEnabled { get; set; }
}
