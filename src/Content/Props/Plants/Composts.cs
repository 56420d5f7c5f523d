using static Content.Pictures.Garden;

namespace Content.Plants;

/// <summary>Compost bins with a lid. What is put in vanishes for a while, and a worm looks out and munches.</summary>
public static class Composts
{
    public static void AddCompost(this Stage room, float x, float y)
    {
        Piece compost = room.AddFurniture("Compost", x, y, shadowRadius: 90);
        Switch open = compost.AddDoor(CompostBinClosed, CompostBinOpen, sounds: DoorSounds.Lid);
        Piece heap = compost.AddGroup("Heap");
        Piece worm = heap.AddGroup("Worm", 0, -108).Hidden();
        worm.Put(Icons.Worm).ScaledToHeight(54);
        worm.CanBeTaken(); // a finger can take the worm, as a toy

        Holder bin = heap.AddBin(0, -110, width: 140);
        bin.GivenByFinger.After(seconds: 0.5f).PlaysNextSound(Sounds.Food.Munch).ShowsBriefly(worm, Lodgers.SECONDS_TO_LOOK_OUT)
            .Hops(worm, height: 24);
        open.Shows(heap).TurnedOn.After(seconds: 0.4f).Sounds(Sounds.Body.Hiccup).ShowsBriefly(worm, Lodgers.SECONDS_TO_LOOK_OUT);
    }
}
