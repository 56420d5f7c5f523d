using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A cabinet behind a mirror.</summary>
public static class MirrorCabinets
{
    /// <param name="fill">Gets its upper and its lower shelf.</param>
    public static void AddMirrorCabinet(this Stage room, float x, float y, bool isOpen, Action<Surface, Surface> fill)
    {
        Piece cabinet = room.Thing("Mirror cabinet", x, y);
        Piece shut = cabinet.Thing("Shut").Layers(MirrorCabinetGlass, MirrorCabinetClosed);
        Piece open = cabinet.Thing("Open");
        Piece doors = open.Put(MirrorCabinetOpen);
        fill(open.Shelf(-70, 70, -74), open.Shelf(-70, 70, -19));

        cabinet.Switch(isOpen).FlippedBy(shut, doors).Locked(shut).Opens(shut, open, DoorSounds.Cupboard);
    }
}
