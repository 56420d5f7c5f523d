namespace Framework.Core;

/// <summary>A copy of a character. Several rooms and games may each have saved one of the same character.</summary>
public interface IClone
{
    /// <summary>The bundle id of the game that made this copy.</summary>
    string BundleId { get; }

    DateTime LastSaved { get; }

    /// <summary>The name of the character, which all copies share.</summary>
    ShareableTag? ShareableTag { get; }
}
