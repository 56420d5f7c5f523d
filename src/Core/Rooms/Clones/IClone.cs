namespace Framework.Core;

/// <summary>A character of whom several apps of the family may each have saved a copy.</summary>
public interface IClone
{
    /// <summary>The app that made this copy.</summary>
    string BundleId { get; }

    DateTime LastSaved { get; }

    /// <summary>Names the character.</summary>
    ShareableTag? ShareableTag { get; }
}
