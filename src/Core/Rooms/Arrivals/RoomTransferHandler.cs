namespace Framework.Core;

/// <summary>Receives things that a <see cref="RoomItemSender"/> in another room has sent, and hands them to its receiver.</summary>
public class RoomTransferHandler : MarkedArrivalHandler<RoomItemTransferTagHolder>
{
    protected override int Priority => RoomSpawningPriorities.TRASFER_PRIORITY;

    /// <summary>Removes the sender's mark from a thing. After an arrival, the base class does this by itself.</summary>
    public static void DestroyElement(RoomItemTransferTagHolder marker) => DestroyNow(marker);

    protected override bool TryToSpawn(RoomItemTransferTagHolder marker) => RoomItemReceiver.TryToSpawn(marker);
}
