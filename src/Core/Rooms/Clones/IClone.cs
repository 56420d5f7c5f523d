namespace Framework.Core;

/// <summary>Something of which the apps of the family may each have saved a copy.</summary>
public interface IClone
{
    /// <summary>The app that made this copy.</summary>
    string BundleId { get; }

    DateTime LastSaved { get; }

    /// <summary>Whom it is a copy of.</summary>
    ShareableTag? ShareableTag { get; }
}
