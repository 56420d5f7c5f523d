using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A cabinet on the wall whose doors are mirrors. Behind them are two shelves.</summary>
public static class MirrorCabinets
{
    /// <summary>Hangs the cabinet on the wall, with the middle of its lower edge at this position.</summary>
    /// <param name="fill">Puts things on the cabinet's shelves. It gets the upper one first, and then the lower one.</param>
    public static void AddMirrorCabinet(this Stage room, float x, float y, bool isOpen, Action<Surface, Surface> fill)
    {
        Piece cabinet = room.AddGroup("Mirror cabinet", x, y);
        Piece shut = cabinet.AddGroup("Shut").Layers(MirrorCabinetGlass, MirrorCabinetClosed);
        Piece open = cabinet.AddGroup("Open");
        Piece doors = open.Put(MirrorCabinetOpen);
        Surface upper = open.AddShelf(left: -70, right: 70, y: -74);
        Surface lower = open.AddShelf(left: -70, right: 70, y: -19);
        fill(upper, lower);

        cabinet.AddSwitch(isOpen).FlippedBy(shut, doors).OpenedByKey(shut).Opens(shut, open, DoorSounds.Cupboard);
    }
}
