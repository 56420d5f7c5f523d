using Content.Household;
using Content.Puzzles;
using Content.Rides;
using static Content.Pictures.Station;

namespace Content;

/// <summary>Who waits for the metro, what travellers have put down, and the lost property behind a code.</summary>
internal static class StationHalls
{
    public static void AddMetroTravellers(this Stage room)
    {
        room.Person(StationPeople.Magda, 1090, 700).Holds(Icons.Megaphone, Stuff.Plastic, high: 50, Side.Right);
        room.Person(StationPeople.Yara, 1960, 712).Holds(TicketPink, Stuff.Paper, side: Side.Right);
        room.Person(StationPeople.Lars, 2700, 700);
        room.Person(StationPeople.Sanna, 1230, 708).Holds(Icons.Guitar, Stuff.Wood, high: 96);
        (Holder left, Holder right) = room.Bench(4028, 640);
        left.Person(StationPeople.Bertram).Carries(StationPeople.Mimi, Side.Right);
        right.Toy(Icons.Cat, Stuff.Plush, high: 84).Doll().Says(Sounds.Animal.Cat).Tapped.Hops(height: 20);

        room.Person(StationPeople.Ingrid, 4786, 640).Holds(Icons.Flashlight, Stuff.Plastic, high: 46);

        room.Toy(Icons.TeddyBear, Stuff.Plush, 560, 726, high: 72).Says(Sounds.Toy.Squeak).Doll().Tapped.Puffs(Puff.Hearts, 0, -70);
        room.Toy(Passport, Stuff.Book, 700, 730);
        room.Toy(NeckPillow, Stuff.Plush, 880, 728).Says(Sounds.Tap.Cushion);
        room.Toy(Icons.Backpack, Stuff.Cloth, 1290, 720, high: 84).Says(Sounds.Handle.Zip);
        room.Toy(Icons.Locomotive, Stuff.Wood, 1440, 728, high: 60).Says(Sounds.Toy.Train)
            .Tapped.Hops(height: 8, sideways: 70, seconds: 0.9f);
        room.Toy(Icons.BilledCap, Stuff.Cloth, 1590, 730, high: 40);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 1740, 728, high: 50).Bouncy();
        room.Toy(Icons.CupWithStraw, Stuff.Paper, 2130, 730, high: 54).Says(Sounds.Food.Slurp);
        room.Toy(Icons.Newspaper, Stuff.Paper, 2240, 732, high: 44).Says(Sounds.Tap.Rustle);
        room.Toy(TicketBlue, Stuff.Paper, 2460, 732);
        room.Toy(TicketGreen, Stuff.Paper, 2540, 734);
        room.Toy(Icons.Trumpet, Stuff.Metal, 3560, 730, high: 50).Says(Sounds.Play.Trumpet).Tapped.Puffs(Puff.Notes, 0, -40);
        room.Food(Icons.Pretzel, 4030, 732, high: 36);
        room.Food(Icons.Banana, 3440, 732, high: 40);
        room.Toy(Icons.Robot, Stuff.Metal, 3330, 730, high: 60).Says(Sounds.Toy.Robot).Tapped.Shakes();
        room.Toy(Icons.NestingDolls, Stuff.Wood, 2980, 732, high: 52).Says(Sounds.Tap.Rattle);
        room.Toy(Icons.Sunglasses, Stuff.Plastic, 2830, 734, high: 26);
    }

    public static void AddLostProperty(this Stage room)
    {
        const float X = Station.LUGGAGE_HALL;

        room.AddCodeDoor(X + 2560, 606, signX: X + 2560, signY: 60, shelves =>
        {
            shelves[0].Toy(Icons.Hedgehog, Stuff.Plush, -30, high: 50).Says(Sounds.Tap.Rustle).Tapped.Hops();
            shelves[0].Toy(Icons.Yarn, Stuff.Cloth, 30, high: 40).Tapped.Spins();
            shelves[1].Toy(Icons.RunningShoe, Stuff.Cloth, -34, high: 34);
            shelves[1].Toy(Icons.PostalHorn, Stuff.Metal, 32, high: 44).Says(Sounds.Play.Trumpet);
            shelves[2].Toy(Icons.TeddyBear, Stuff.Plush, -32, high: 60).Says(Sounds.Toy.Squeak).Doll();
            shelves[2].Toy(Icons.ClosedUmbrella, Stuff.Cloth, 32, high: 74);
        });
        room.AddKeyBoard(X + 2830, 250);
        room.AddLocomotiveRide(X + 2860, 620).Person(StationPeople.Emre);
        room.Toy(Binoculars, Stuff.Plastic, X + 2740, 728).Says(Sounds.Switch.Knob);
        room.Toy(LuggageTag, Stuff.Paper, X + 2860, 730);
    }
}
