namespace Framework.Core.Sockets;

/// <summary>
/// Names a kind of socket, such as the place for a hat on a head. An item fits into the sockets that share a tag with it. Two tags with the
/// same name are equal, because things may come from another game of the family, which has tags of its own.
/// </summary>
[Saved]
public sealed class SocketTag : DataAsset
{
    /// <summary>Returns whether two tags have the same name, or there are none.</summary>
    public static bool operator ==(SocketTag? a, SocketTag? b)
    {
        if (IsAlive(a) && IsAlive(b)) return a.Name == b.Name;
        return !IsAlive(a) && !IsAlive(b);
    }

    public static bool operator !=(SocketTag? a, SocketTag? b) => !(a == b);

    public override bool Equals(object? obj) => ReferenceEquals(this, obj) || (obj is SocketTag other && Matches(this, other));

    /// <summary>
    /// Returns a number that differs for two tags with the same name, though these are equal. So a tag can't be the key of a dictionary or
    /// a set: use its name for that.
    /// </summary>
    public override int GetHashCode() => InstanceId;

    public override string ToString() => Name;

    /// <summary>Returns whether there are two tags, and they are equal. For the operator, two missing tags are equal too.</summary>
    internal static bool Matches(SocketTag? a, SocketTag? b) => a != null && a == b;

    /// <summary>Returns whether a tag has a name.</summary>
    /// <param name="text">The name or, without exact comparison, a part of the name. Write such a part in lower case.</param>
    /// <param name="exactly">Whether the text is the whole name. If not, the case of the tag's letters doesn't matter.</param>
    internal static bool IsNamed(SocketTag? tag, string text, bool exactly)
    {
        if (tag == null) return false;
        return exactly ? tag.Name == text : tag.Name.ToLowerInvariant().Contains(text, StringComparison.Ordinal);
    }
}
