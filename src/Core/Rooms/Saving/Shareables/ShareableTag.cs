namespace Framework.Core;

/// <summary>
/// The name of a person or thing, which is the same in every game of the family. Two tags are equal if they have the same name.
/// </summary>
[Saved]
public class ShareableTag : DataAsset, IEquatable<ShareableTag>
{
    public static implicit operator string(ShareableTag tag) => tag.Name;

    /// <summary>Compares the names, even of two different kinds of tags. Two missing tags are equal.</summary>
    public static bool operator ==(ShareableTag? a, ShareableTag? b) => IsAlive(a) ? a.Equals(b) : !IsAlive(b);

    public static bool operator !=(ShareableTag? a, ShareableTag? b) => !(a == b);

    public bool Equals(ShareableTag? other) => IsAlive(other) && Name == other.Name;

    /// <summary>Compares the names. Tags of different kinds are never equal.</summary>
    public override bool Equals(object? other) => other?.GetType() == GetType() && Equals((ShareableTag)other);

    public override int GetHashCode() => Name.GetInt32Hash();
}
