namespace Framework.Core.Sockets;

/// <summary>A kind of place that items fit into, such as a hat's on a head. Two tags of one name are the same kind.</summary>
[Saved]
public sealed class SocketTag : DataAsset
{
    public static bool operator ==(SocketTag? a, SocketTag? b) =>
        IsAlive(a) && IsAlive(b) ? a.Name == b.Name : IsAlive(a) == IsAlive(b);

    public static bool operator !=(SocketTag? a, SocketTag? b) => !(a == b);

    public override bool Equals(object? obj) => ReferenceEquals(this, obj) || (obj is SocketTag other && Matches(this, other));

    // Not the name's: the asset file must keep namesakes apart.
    public override int GetHashCode() => InstanceId;

    public override string ToString() => Name;

    /// <summary>Equal, where a missing tag equals nothing.</summary>
    internal static bool Matches(SocketTag? a, SocketTag? b) => a != null && a == b;

    /// <summary>Whether that is its name or, if not exactly, a part of its name in lower case.</summary>
    internal static bool IsNamed(SocketTag? tag, string text, bool exactly) =>
        tag != null && (exactly ? tag.Name == text : tag.Name.ToLowerInvariant().Contains(text, StringComparison.Ordinal));
}
