namespace Framework.Extensions;

/// <summary>
/// Puts on the second shoe, ski or mitten of a pair by itself. When the child puts one on a person, the other one is fetched if it lies
/// somewhere in the view.
/// </summary>
internal static class PairOfShoes
{
    private static readonly string[] _sides = ["-left", "-right"]; // the ends of the names of two that belong together

    /// <param name="worn">The one that has just been put on.</param>
    /// <param name="otherSocket">The wearer's other foot or hand.</param>
    public static void Complete(SocketHandlerBase worn, Socket? otherSocket)
    {
        if (otherSocket == null) return;
        bool fitsBothSides = worn.GetTagData(otherSocket) is not null;
        if (fitsBothSides || otherSocket.Elements.Any(other => ArePair(worn, other))) return;
        bool isGivenByFinger = worn.GetComponent<Draggable>() is { IsDropped: true };
        if (!isGivenByFinger) return; // it has grown back on the person, or has come into the room with them

        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        SocketHandlerBase? second = worn.GameObject.Scene.GetComponents<SocketHandlerBase>()
            .Where(thing => ArePair(worn, thing) && thing.GetTagData(otherSocket) is not null && LiesAbout(thing))
            .Where(thing => view.Contains(thing.Transform.PositionXY))
            .MinBy(thing => Vector2.Distance(thing.Transform.PositionXY, worn.Transform.PositionXY));
        if (second is null) return;
        second.DiscardFromCurrentSocket(drop: false); // skis may hang on a hook
        otherSocket.TryToReceive(second);
    }

    private static bool ArePair(SocketHandlerBase one, SocketHandlerBase other) =>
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
