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
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. A group of toys lies around the x and y that its
/// method gets.
/// </remarks>
internal static class StationHalls
{
    public static void AddMetroTravellers(this Stage room)
    {
        room.Person(StationPeople.Magda, 1514, 700).Holds(
            Toy.Loose(Icons.Megaphone, Stuff.Plastic, height: 50).Says(Sounds.Station.Announcement), Side.Right);
        AddBusker(room, 1010, 712);
        AddToyTrain(room, 1900, 742);
        AddOpenSuitcase(room, 2170, 738);
        AddHandbagWithNotes(room, 3270, 738);

        (Holder left, Holder right) = room.Bench(4028, 640);
        left.Person(StationPeople.Bertram).Carries(StationPeople.Mimi, Side.Right);
        right.Toy(CuddlyToys.Cat);
        Holder lunch = room.Toy(Baskets.Crate, 4124, 734).Named("Lunch").Inside;
        room.Toy(Reading.Newspaper, 4058, 742);
        lunch.Toy(Foods.Pretzel, -20);
        lunch.Toy(Foods.Banana, 22);

        room.Person(StationPeople.Ingrid, 4786, 640).Holds(Torches.Torch);
    }

    /// <summary>Adds a street musician with a cap for coins, and the toy animals that listen to her.</summary>
    private static void AddBusker(Stage room, float x, float y)
    {
        room.Toy(Bags.Backpack, x + 84, y - 8);
        room.Toy(CuddlyToys.Owl, x - 560, y + 4);
        room.Toy(CuddlyToys.Penguin, x - 450, y + 24);
        room.Toy(CuddlyToys.TeddyBear, x - 340, y + 8);
        room.Toy(ToyInstruments.Cornet, x + 128, y + 22);
        room.Person(StationPeople.Sanna, x, y).Holds(ToyInstruments.AcousticGuitar);
        room.Clothing(Clothes.Cap, x - 96, y + 28).TakesMoney();
        room.Coin(x - 140, y + 32);
    }

    private static void AddToyTrain(Stage room, float x, float y)
    {
        room.Person(StationPeople.Lars, x - 116, y - 34).Holds(Beverages.CupWithStraw, Side.Right);
        room.Person(StationPeople.Yara, x + 84, y - 30).Holds(MetroTickets.Pink, Side.Right);
        room.Toy(Playthings.Locomotive, x - 20, y, height: 84);
    }

    private static void AddOpenSuitcase(Stage room, float x, float y)
    {
        room.Toy(CuddlyToys.TeddyBear, x - 74, y - 4);
        room.Toy(Bags.YellowSuitcase, x, y - 8).Inside.Toy(NeckPillow, Stuff.Plush)
            .Turned(180).WornRoundTheNeck(width: 92).Says(Sounds.Tap.Cushion);
        room.Toy(Passport, Stuff.Book, x + 60, y + 6);
        room.Toy(MetroTickets.Blue, x + 100, y + 2);
    }

    /// <summary>Adds a handbag, and the money that has fallen out of it before the machine that takes banknotes.</summary>
    private static void AddHandbagWithNotes(Stage room, float x, float y)
    {
        room.Toy(Banknotes.Pink, x - 56, y - 34).Leaning(-24);
        room.Toy(Banknotes.Blue, x + 60, y - 30).Leaning(16);
        room.Toy(Bags.Handbag, x, y - 8).Inside.Toy(Cosmetics.Lipstick);
        room.Toy(Banknotes.Blue, x - 64, y).Leaning(10);
        room.Toy(Banknotes.Pink, x + 36, y + 6).Leaning(-8);
        room.Coin(x + 98, y - 4);
    }

    public static void AddLostProperty(this Stage room)
    {
        const float HALL_X = Station.LUGGAGE_HALL_X;

        room.AddCodeDoor(HALL_X + 2560, 606, signX: HALL_X + 2560, signY: 60, shelves =>
        {
            shelves[0].Toy(CuddlyToys.Hedgehog, -30);
            shelves[0].Toy(Playthings.Yarn, 30);
            shelves[1].Clothing(Clothes.Sneakers, -34);
            shelves[1].Toy(ToyInstruments.PostalHorn, 32);
            shelves[2].Toy(CuddlyToys.TeddyBear, -32, height: 60);
            shelves[2].Toy(HouseholdThings.Camera, 32);
        });
        room.AddKeyBoard(HALL_X + 2830, 250);
        room.AddLocomotiveRide(HALL_X + 2860, 620).Person(StationPeople.Emre);
        room.Toy(Bags.BlueSuitcase, HALL_X + 2724, 730).Inside.Toy(Telescopes.Binoculars);
        room.Toy(LuggageTag, Stuff.Paper, HALL_X + 2782, 740);
        room.Toy(Belongings.Umbrella, HALL_X + 2620, 724);
    }
}
