using Content.Household;
using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>The beds of a fairy's house: a pea pod for guests, and a matchbox for the fairy.</summary>
public static class FairyBeds
{
    /// <summary>
    /// Adds the pea pod, with its foot at this position. If whoever lies down in it has a fairy with them, the fairy flies off.
    /// </summary>
    /// <returns>The holder for the sleeper.</returns>
    public static Holder AddPodBed(this Stage room, float x, float y)
    {
        Piece pod = room.AddFurniture("Pod bed", x, y, shadowRadius: 236).Layers(PodBedBack);
        Holder berth = pod.AddBerth(-88, -122, length: 300, PodBedBlanketEmpty, PodBedBlanketFull);
        berth.Add<TobrinGliskBedHandler>(); // sends the sleeper's fairy away
        pod.Layers(PodBedFront).WobblesWhenPressed(Sounds.Tap.Rustle);
        return berth;
    }

    /// <summary>Adds the matchbox to a shelf, with its foot at this position.</summary>
    /// <returns>The holder for the sleeper.</returns>
    public static Holder AddMatchboxBed(this Piece shelf, float x, float y)
    {
        Piece box = shelf.AddGroup("Matchbox bed", x, y).Layers(MatchboxBedBack);
        Piece mattress = box.AddGroup("Bed", 24, -62);
        Holder berth = new Holder(mattress, Board.Box(0, -30, width: 190, height: 150), SocketTagValues.AREA_PET_SLEEPING)
            .ReceivesWithSound(Sounds.Handling.Sit);
        box.Put(MatchboxBedFront).Pressed().Wobbles().Sounds(Sounds.Toy.Rattle);
        return berth;
    }
}
