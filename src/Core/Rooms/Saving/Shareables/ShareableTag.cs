namespace Framework.Core;

/// <summary>Says who or what a thing is, in every app of the family. Tags of the same name are equal.</summary>
[Saved]
public class ShareableTag : DataAsset, IEquatable<ShareableTag>
{
    public static implicit operator string(ShareableTag tag) => tag.Name;

    /// <summary>By name, whatever the two kinds; two missing tags are equal.</summary>
    public static bool operator ==(ShareableTag? a, ShareableTag? b) => IsAlive(a) ? a.Equals(b) : !IsAlive(b);

    public static bool operator !=(ShareableTag? a, ShareableTag? b) => !(a == b);

    public bool Equals(ShareableTag? other) => IsAlive(other) && Name == other.Name;

    /// <summary>By name, within one kind.</summary>
    public override bool Equals(object? other) => other?.GetType() == GetType() && Equals((ShareableTag)other);

    public override int GetHashCode() => Name.GetInt32Hash();
}
