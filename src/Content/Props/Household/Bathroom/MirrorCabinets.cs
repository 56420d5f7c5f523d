using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A cabinet on the wall whose doors are mirrors. Behind them are two shelves.</summary>
public static class MirrorCabinets
{
    /// <summary>Hangs the cabinet on the wall, with the middle of its lower edge at this position.</summary>
    /// <param name="fill">Puts things on the cabinet's shelves. It gets the upper one first, and then the lower one.</param>
    public static void AddMirrorCabinet(this Stage room, float x, float y, bool isOpen, Action<Surface, Surface> fill)
    {
        Piece cabinet = room.Thing("Mirror cabinet", x, y);
        Piece shut = cabinet.Thing("Shut").Layers(MirrorCabinetGlass, MirrorCabinetClosed);
        Piece open = cabinet.Thing("Open");
        Piece doors = open.Put(MirrorCabinetOpen);
        Surface upper = open.Shelf(left: -70, right: 70, y: -74);
        Surface lower = open.Shelf(left: -70, right: 70, y: -19);
        fill(upper, lower);

        cabinet.Switch(isOpen).FlippedBy(shut, doors).Locked(shut).Opens(shut, open, DoorSounds.Cupboard);
    }
}
