namespace Framework.Extensions;

/// <summary>
/// Puts on the second shoe, ski or mitten of a pair by itself. When the child puts one on a person, the other one is fetched if it lies
/// somewhere in the view.
/// </summary>
internal static class WornPairs
{
    private static readonly string[] _sides = ["-left", "-right"]; // the ends of the names of two that belong together

    /// <summary>Puts on the second one of a pair, if it lies somewhere in the view. Of several, the nearest is taken.</summary>
    /// <param name="worn">The one that has just been put on.</param>
    /// <param name="otherSocket">The wearer's other foot or hand. If this is null, nothing happens.</param>
    public static void Complete(SocketHandlerBase worn, Socket? otherSocket)
    {
        if (otherSocket == null) return;
        bool hasNoSide = worn.GetTagData(otherSocket) is not null; // a toy that fits any hand isn't one of a pair
        if (hasNoSide || otherSocket.Elements.Any(other => HaveSameKind(worn, other))) return;
        bool isGivenByFinger = worn.GetComponent<Draggable>() is { IsDropped: true };
        if (!isGivenByFinger) return; // it has grown back on the person, or has come into the room with them

        if (FindSecond(worn, otherSocket) is not { } second) return;
        second.DiscardFromCurrentSocket(drop: false); // skis may hang on a hook
        otherSocket.TryToReceive(second);
    }

    private static SocketHandlerBase? FindSecond(SocketHandlerBase worn, Socket otherSocket)
    {
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        return worn.GameObject.Scene.GetComponents<SocketHandlerBase>()
            .Where(thing => HaveSameKind(worn, thing))
            .Where(thing => thing.GetTagData(otherSocket) is not null) // it is for the other side
            .Where(thing => LiesAbout(thing) && view.Contains(thing.Transform.PositionXY))
            .MinBy(thing => Vector2.Distance(thing.Transform.PositionXY, worn.Transform.PositionXY));
    }

    /// <summary>Whether two shoes or the like belong to pairs of the same kind. They may be for the same side.</summary>
    private static bool HaveSameKind(SocketHandlerBase one, SocketHandlerBase other) =>
        other != null && other != one && NameWithoutSide(one.Name).SequenceEqual(NameWithoutSide(other.Name));

    private static ReadOnlySpan<char> NameWithoutSide(string name)
    {
        foreach (string side in _sides)
        {
            if (name.EndsWith(side, StringComparison.Ordinal)) return name.AsSpan(..^side.Length);
        }
        return name;
    }

    /// <summary>
    /// Whether a thing is on a floor, on a shelf or on a hook, and neither worn by somebody nor in a bag nor under a finger.
    /// </summary>
    private static bool LiesAbout(SocketHandlerBase thing) =>
        thing.Transform.Parent is { } holder && holder.GetComponentAbove<Draggable>() is null
        && thing.GetComponent<Draggable>() is { IsInHand: false };
}
