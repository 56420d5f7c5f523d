namespace Framework.Core.Sockets;

/// <summary>
/// Names a kind of socket, such as the place for a hat on a head. An item fits into the sockets that share a tag with it. Two tags of one
/// name are equal.
/// </summary>
[Saved]
public sealed class SocketTag : DataAsset
{
    public static bool operator ==(SocketTag? a, SocketTag? b) =>
        IsAlive(a) && IsAlive(b) ? a.Name == b.Name : IsAlive(a) == IsAlive(b);

    public static bool operator !=(SocketTag? a, SocketTag? b) => !(a == b);

    public override bool Equals(object? obj) => ReferenceEquals(this, obj) || (obj is SocketTag other && Matches(this, other));

    // Not that of the name, as the asset file must tell two tags of one name apart.
    public override int GetHashCode() => InstanceId;

    public override string ToString() => Name;

    /// <summary>Returns whether two tags are equal. Other than for the operator, null equals nothing, not even null.</summary>
    internal static bool Matches(SocketTag? a, SocketTag? b) => a != null && a == b;

    /// <summary>Returns whether a tag has a name.</summary>
    /// <param name="text">The whole name or, without exact comparison, a part of it in lower case.</param>
    internal static bool IsNamed(SocketTag? tag, string text, bool exactly) =>
        tag != null && (exactly ? tag.Name == text : tag.Name.ToLowerInvariant().Contains(text, StringComparison.Ordinal));
}
