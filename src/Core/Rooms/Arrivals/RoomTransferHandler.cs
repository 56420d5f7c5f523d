namespace Framework.Core;

/// <summary>Hands what a sender in another room sent here to its receiver.</summary>
public class RoomTransferHandler : MarkedArrivalHandler<RoomItemTransferTagHolder>
{
    protected override int Priority => RoomSpawningPriorities.TRASFER_PRIORITY;

    public static void DestroyElement(RoomItemTransferTagHolder marker) => DestroyNow(marker);

    protected override bool TryToSpawn(RoomItemTransferTagHolder marker) => RoomItemReceiver.TryToSpawn(marker);
}
