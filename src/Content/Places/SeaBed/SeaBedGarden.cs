using Content.Household;
using Content.Rides;
using Content.Water;
using static Content.Pictures.SeaBed;

namespace Content;

/// <summary>What is to the right of the wreck at the bottom of the sea: an octopus, a bed in a shell, and sea horses to ride on.</summary>
internal static class SeaBedGarden
{
    /// <summary>The name by which <see cref="SeaBedGifts"/> finds the bed, which can change its look.</summary>
    public const string SHELL_BED = "Shell bed";

    public static void AddGarden(this Stage room)
    {
        room.AddOctopus(2620, 606);
        AddShellBed(room, 3040, 612).AddPerson(SeaBedPeople.Nerida);
        room.AddHidingFish(3500, 606);
        room.AddBubbleChimney(3736, 606);
        AddSeaHorse(room, 3960, 620, SeahorseMintBack, SeahorseMintFront).AddPerson(SeaBedPeople.Corin);
        AddSeaHorse(room, 4330, 620, SeahorseSunBack, SeahorseSunFront);

        // These two are not in the garden, but at the left end and beside the mermaids' home.
        room.AddSandCastle(148, 742);
        room.AddCrabWeed(1546, 706);
    }

    private static Holder AddShellBed(Stage room, float x, float y)
    {
        Piece bed = room.AddFurniture(SHELL_BED, x, y, shadowRadius: 200).Layers(ShellBedBack);
        Holder berth = bed.AddBerth(-42, -118, length: 300, ShellBedBlanketEmpty, ShellBedBlanketFull);
        bed.Layers(ShellBedFront).WobblesWhenPressed(Sounds.Tap.Spring);
        return berth;
    }

    /// <summary>Adds a rocking horse with a fish's tail. It neighs when it is pushed or fed, and rocks while somebody sits on it.</summary>
    /// <returns>The saddle.</returns>
    private static Holder AddSeaHorse(Stage room, float x, float y, Picture back, Picture front)
    {
        Piece stand = room.AddFurniture("Sea horse", x, y, shadowRadius: 90);
        Piece horse = stand.AddGroup("Rocking").Layers(back);
        Holder saddle = horse.AddChair(-62, -152, width: 150);
        horse.Put(front);

        Holder mouth = horse.AddMouth(100, -250, width: 120, height: 120).WithoutPreview();
        mouth.HeldOver.Wobbles(horse); // as soon as food is held there
        horse.Pulled().Swings(degrees: 8, seconds: 1.6f).Sounds(Sounds.SeaBed.Neigh).Puffs(Puff.Bubbles, 110, -260);

        Switch riding = stand.AddRideSwitch().Rocks(horse, degrees: 5, seconds: 0.5f);
        saddle.GivenByFinger.Sounds(Sounds.SeaBed.Neigh).TurnsOn(riding);
        saddle.ThingLeft.TurnsOff(riding);
        return saddle;
    }
}
