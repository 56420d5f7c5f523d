namespace Framework.Core;

/// <summary>Names a kind of item. Two tags of one name are equal, so that another app's items are known.</summary>
[Saved]
public sealed class KeyTag : DataAsset
{
    public static bool operator ==(KeyTag? a, KeyTag? b) => IsAlive(a) ? IsAlive(b) && a.Name == b.Name : !IsAlive(b);

    public static bool operator !=(KeyTag? a, KeyTag? b) => !(a == b);

    public static implicit operator string(KeyTag tag) => tag.Name;

    public override bool Equals(object? other) =>
        ReferenceEquals(this, other) || (other is KeyTag tag && IsAlive(tag) && tag.Name == Name);

    /// <summary>That of the asset, not of the name: equal tags may differ in it, so tags are no keys for maps.</summary>
    public override int GetHashCode() => InstanceId;
}
