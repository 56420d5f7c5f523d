using static Content.Pictures.Garden;

namespace Content.Plants;

/// <summary>A compost bin: what goes in is gone for a while, and the worm that lives there is glad of it.</summary>
public static class Composts
{
    public static void AddCompost(this Stage room, float x, float y)
    {
        Piece compost = room.Stand("Compost", x, y, shadow: 90);
        Switch open = compost.Door(CompostBinClosed, CompostBinOpen, sounds: DoorSounds.Lid);
        Piece heap = compost.Thing("Heap");
        Piece worm = heap.Thing("Worm", 0, -108).Hidden();
        worm.Put(Icons.Worm).High(54);
        worm.Stowaway();
        heap.Bin(0, -110, 140).Given.After(0.5f).SoundsInTurn(Sounds.Food.Munch).Flashes(worm, Lodgers.LOOKS_FOR).Hops(worm, height: 24);
        open.Shows(heap).TurnedOn.After(0.4f).Sounds(Sounds.Body.Hiccup).Flashes(worm, Lodgers.LOOKS_FOR);
    }
}
