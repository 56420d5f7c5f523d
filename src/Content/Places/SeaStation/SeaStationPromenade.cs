using Content.Cooking;
using Content.Household;
using Content.Shops;
using Content.Toys;
using Content.Water;

namespace Content;

/// <summary>
/// The promenade of the metro station at the seaside, before a window onto the sea: seats, ice cream, souvenirs, and an octopus that
/// juggles for coins.
/// </summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the place. The x of souvenirs counts from the middle of their stand.
/// </remarks>
internal static class SeaStationPromenade
{
    private const float SHOW_SECONDS = 12;

    /// <param name="x">The left end of the promenade.</param>
    public static void AddPromenade(this Stage room, float x)
    {
        room.AddOctopus(x + 170, 606);
        room.AddHat(x + 396, 640); // to the right of the octopus
        room.AddShellSeat(x + 580, 622).AddPerson(SeaStationPeople.Maris).Holds(Foods.SoftIceCream);
        room.AddShellSeat(x + 830, 622).AddToy(CuddlyToys.Otter);
        room.AddSouvenirs(x + 2080, 626);
        room.AddIceCreamStand(x + 1690, 612).AddPerson(SeaStationPeople.Nerissa);
    }

    /// <summary>Adds the hat beside the octopus. After each coin in the hat, music plays for a while.</summary>
    private static void AddHat(this Stage room, float x, float y)
    {
        Piece show = room.AddGroup("Octopus's show", x - 200, y - 260); // notes fly up just above the octopus
        SoundAsset music = Sounds.Music.Radio[0];
        Switch playing = show.AddSwitch().Loops(music).Streams(Puff.Notes, perSecond: 2);
        playing.TurnsOffAfter(SHOW_SECONDS).Puffs(Puff.Hearts);

        Toy hat = room.AddClothing(Clothes.TopHat, x, y + 20).TakesMoney();
        hat.Inside.GivenByFinger.TurnsOn(playing);
        room.AddCoin(x + 70, y + 80);
        room.AddCoin(x - 60, y + 90);
    }

    private static void AddSouvenirs(this Stage room, float x, float y)
    {
        (Surface table, Surface shelf) = room.AddSouvenirStand(x, y, shelfY: y - 240);
        table.AddToy(CuddlyToys.Penguin, -102);
        table.AddToy(CuddlyToys.Octopus, 104);
        table.AddToy(CuddlyToys.Jellyfish, 54);
        table.AddToy(CuddlyToys.Dolphin, 10);
        shelf.AddToy(CuddlyToys.TropicalFish, -96);
        shelf.AddToy(CuddlyToys.Blowfish, -50);
        shelf.AddToy(CuddlyToys.Crab, -6);
        shelf.AddToy(CuddlyToys.Turtle, 90);
    }
}
