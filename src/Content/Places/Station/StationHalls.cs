using Content.Beauty;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Lights;
using Content.Music;
using Content.Puzzles;
using Content.Railway;
using Content.Rides;
using Content.Toys;
using static Content.Pictures.Station;

namespace Content;

/// <summary>
/// What is on the floor of the metro station's two halls: the people who wait for the train, the things that they have put down, and the
/// lost property behind a door with a code.
/// </summary>
internal static class StationHalls
{
    public static void AddMetroTravellers(this Stage room)
    {
        room.AddPerson(StationPeople.Magda, 1514, 700).Holds(
            Toy.FromPicture(Icons.Megaphone, Stuff.Plastic, height: 50).SoundsWhenTapped(Sounds.Station.Announcement), Side.Right);
        AddBusker(room, 1010, 712);
        AddToyTrain(room, 1900, 742);
        AddOpenSuitcase(room, 2170, 738);
        AddHandbagWithNotes(room, 3270, 738);

        (Holder left, Holder right) = room.AddBenchForTwo(4028, 640);
        left.AddPerson(StationPeople.Bertram).Carries(StationPeople.Mimi, Side.Right);
        right.AddToy(CuddlyToys.Cat);
        Holder lunch = room.AddToy(Baskets.Crate, 4124, 734).Named("Lunch").Inside;
        room.AddToy(Reading.Newspaper, 4058, 742);
        lunch.AddToy(Foods.Pretzel, -20);
        lunch.AddToy(Foods.Banana, 22);

        room.AddPerson(StationPeople.Ingrid, 4786, 640).Holds(Torches.Torch);
    }

    /// <summary>Adds a street musician with a cap for coins, and the toy animals that listen to her.</summary>
    private static void AddBusker(Stage room, float x, float y)
    {
        room.AddToy(Bags.Backpack, x + 84, y - 8);
        room.AddToy(CuddlyToys.Owl, x - 560, y + 4);
        room.AddToy(CuddlyToys.Penguin, x - 450, y + 24);
        room.AddToy(CuddlyToys.TeddyBear, x - 340, y + 8);
        room.AddToy(ToyInstruments.Cornet, x + 128, y + 22);
        room.AddPerson(StationPeople.Sanna, x, y).Holds(ToyInstruments.AcousticGuitar);
        room.AddClothing(Clothes.Cap, x - 96, y + 28).TakesMoney();
        room.AddCoin(x - 140, y + 32);
    }

    private static void AddToyTrain(Stage room, float x, float y)
    {
        room.AddPerson(StationPeople.Lars, x - 116, y - 34).Holds(Beverages.CupWithStraw, Side.Right);
        room.AddPerson(StationPeople.Yara, x + 84, y - 30).Holds(MetroTickets.Pink, Side.Right);
        room.AddToy(Playthings.Locomotive, x - 20, y, height: 84);
    }

    private static void AddOpenSuitcase(Stage room, float x, float y)
    {
        room.AddToy(CuddlyToys.TeddyBear, x - 74, y - 4);
        room.AddToy(Bags.YellowSuitcase, x, y - 8).Inside.AddToy(NeckPillow, Stuff.Plush)
            .Turned(180).WornRoundTheNeck(width: 92).SoundsWhenTapped(Sounds.Tap.Cushion);
        room.AddToy(Passport, Stuff.Book, x + 60, y + 6);
        room.AddToy(MetroTickets.Blue, x + 100, y + 2);
    }

    /// <summary>Adds a handbag, and the money that has fallen out of it before the machine that takes banknotes.</summary>
    private static void AddHandbagWithNotes(Stage room, float x, float y)
    {
        room.AddToy(Banknotes.Pink, x - 56, y - 34).Leaning(-24);
        room.AddToy(Banknotes.Blue, x + 60, y - 30).Leaning(16);
        room.AddToy(Bags.Handbag, x, y - 8).Inside.AddToy(Cosmetics.Lipstick);
        room.AddToy(Banknotes.Blue, x - 64, y).Leaning(10);
        room.AddToy(Banknotes.Pink, x + 36, y + 6).Leaning(-8);
        room.AddCoin(x + 98, y - 4);
    }

    /// <summary>Adds the lost property in a locker that opens by a code, a board for hidden keys, and a locomotive to ride on.</summary>
    public static void AddLostProperty(this Stage room)
    {
        const float HALL_X = Station.LUGGAGE_HALL_X;

        room.AddCodeDoor(HALL_X + 2560, 606, signX: HALL_X + 2560, signY: 60, shelves =>
        {
            shelves[0].AddToy(CuddlyToys.Hedgehog, -30);
            shelves[0].AddToy(Playthings.Yarn, 30);
            shelves[1].AddClothing(Clothes.Sneakers, -34);
            shelves[1].AddToy(ToyInstruments.PostalHorn, 32);
            shelves[2].AddToy(CuddlyToys.TeddyBear, -32, height: 60);
            shelves[2].AddToy(HouseholdThings.Camera, 32);
        });
        room.AddKeyBoard(HALL_X + 2830, 250);
        room.AddLocomotiveRide(HALL_X + 2860, 620).AddPerson(StationPeople.Emre);
        room.AddToy(Bags.BlueSuitcase, HALL_X + 2724, 730).Inside.AddToy(Telescopes.Binoculars);
        room.AddToy(LuggageTag, Stuff.Paper, HALL_X + 2782, 740);
        room.AddToy(Belongings.Umbrella, HALL_X + 2620, 724);
    }
}
