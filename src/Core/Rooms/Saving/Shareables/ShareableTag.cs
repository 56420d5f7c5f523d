namespace Framework.Core;

/// <summary>
/// The name of a person or thing, which is the same in every game of the family.
/// </summary>
/// <remarks>
/// Two tags are equal if they have the same name, even if they are of different kinds. Only when they are compared as plain objects, the
/// kinds must be the same, too. A destroyed tag counts as missing.
/// </remarks>
[Saved]
public class ShareableTag : DataAsset, IEquatable<ShareableTag>
{
    /// <summary>Returns the name. The tag must not be null.</summary>
    public static implicit operator string(ShareableTag tag) => tag.Name;

    /// <summary>Compares the names. Two missing tags are equal.</summary>
    public static bool operator ==(ShareableTag? a, ShareableTag? b) => IsAlive(a) ? a.Equals(b) : !IsAlive(b);

    public static bool operator !=(ShareableTag? a, ShareableTag? b) => !(a == b);

    public bool Equals(ShareableTag? other) => IsAlive(other) && Name == other.Name;

    /// <summary>Compares the names and the kinds of the tags.</summary>
    public override bool Equals(object? other) => other?.GetType() == GetType() && Equals((ShareableTag)other);

    public override int GetHashCode() => Name.GetInt32Hash();
}
