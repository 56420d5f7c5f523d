namespace Framework.Extensions;

/// <summary>Shoes, skis and mittens lie about in twos. Whoever is given one puts on the other as well, if that can be seen.</summary>
internal static class PairOfShoes
{
    private static readonly string[] _sides = ["-left", "-right"]; // how the names of two that belong together end

    /// <param name="worn">Has just been put on.</param>
    /// <param name="otherFoot">Or the other hand.</param>
    public static void Complete(SocketHandlerBase worn, Socket? otherFoot)
    {
        if (otherFoot == null || worn.GetTagData(otherFoot) is not null || otherFoot.Elements.Any(shoe => AreTwo(worn, shoe))) return;
        if (worn.GetComponent<Draggable>() is not { IsDropped: true }) return; // it has grown back, or came with them

        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        SocketHandlerBase? second = worn.GameObject.Scene.GetComponents<SocketHandlerBase>()
            .Where(thing => AreTwo(worn, thing) && thing.GetTagData(otherFoot) is not null && LiesAbout(thing))
            .Where(thing => view.Contains(thing.Transform.PositionXY))
            .MinBy(thing => Vector2.Distance(thing.Transform.PositionXY, worn.Transform.PositionXY));
        if (second is null) return;
        second.DiscardFromCurrentSocket(drop: false); // skis hang on hooks
        otherFoot.TryToReceive(second);
    }

    private static bool AreTwo(SocketHandlerBase one, SocketHandlerBase other) =>
        other != null && other != one && KindOf(one.Name).SequenceEqual(KindOf(other.Name));

    private static ReadOnlySpan<char> KindOf(string name)
    {
        foreach (string side in _sides)
        {
            if (name.EndsWith(side, StringComparison.Ordinal)) return name.AsSpan(..^side.Length);
        }
        return name;
    }

    // On a floor, a shelf or a hook, and neither on anybody nor in a bag.
    private static bool LiesAbout(SocketHandlerBase thing) =>
        thing.Transform.Parent is { } holder && holder.GetComponentAbove<Draggable>() is null
        && thing.GetComponent<Draggable>() is { IsInHand: false };
}
