namespace Framework.Core.Sockets;

/// <summary>
/// Names a kind of socket, such as the place for a hat on a head. An item fits into the sockets that share a tag with it. Two tags with the
/// same name are equal, because things may come from another game of the family, which has tags of its own.
/// </summary>
[Saved]
public sealed class SocketTag : DataAsset
{
    public static bool operator ==(SocketTag? a, SocketTag? b) =>
        IsAlive(a) && IsAlive(b) ? a.Name == b.Name : IsAlive(a) == IsAlive(b);

    public static bool operator !=(SocketTag? a, SocketTag? b) => !(a == b);

    public override bool Equals(object? obj) => ReferenceEquals(this, obj) || (obj is SocketTag other && Matches(this, other));

    /// <summary>
    /// Returns a number that differs between equal tags, if they are different assets. So a tag can't be the key of a dictionary or a set:
    /// use its name for that.
    /// </summary>
    public override int GetHashCode() => InstanceId;

    public override string ToString() => Name;

    /// <summary>Returns whether two tags are equal. In contrast to the operator, null equals nothing here, not even null.</summary>
    internal static bool Matches(SocketTag? a, SocketTag? b) => a != null && a == b;

    /// <summary>Returns whether a tag has a name.</summary>
    /// <param name="text">The whole name or, without exact comparison, a part of it in lower case.</param>
    internal static bool IsNamed(SocketTag? tag, string text, bool exactly) =>
        tag != null && (exactly ? tag.Name == text : tag.Name.ToLowerInvariant().Contains(text, StringComparison.Ordinal));
}
