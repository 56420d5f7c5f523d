namespace Framework.Core;

/// <summary>
/// Names a kind of thing, such as "Sock". Props ask for it to know what they have been given. Two tags with the same name are equal,
/// because things may come from another game of the family, which has tags of its own.
/// </summary>
[Saved]
public sealed class KeyTag : DataAsset
{
    public static bool operator ==(KeyTag? a, KeyTag? b)
    {
        // A destroyed tag counts as null.
        if (!IsAlive(a) || !IsAlive(b)) return !IsAlive(a) && !IsAlive(b);
        return a.Name == b.Name;
    }

    public static bool operator !=(KeyTag? a, KeyTag? b) => !(a == b);

    public static implicit operator string(KeyTag tag) => tag.Name;

    /// <summary>Returns whether another object is a tag with the same name. A destroyed tag only equals itself.</summary>
    public override bool Equals(object? other) =>
        ReferenceEquals(this, other) || (other is KeyTag tag && IsAlive(tag) && tag.Name == Name);

    /// <summary>
    /// Returns the number of the asset, as for all objects. It differs between equal tags of different games, so don't use tags as keys of
    /// a dictionary or a set.
    /// </summary>
    public override int GetHashCode() => InstanceId;
}
