using Content.Animals;
using Content.Cooking;
using Content.Rides;
using static Content.Pictures.Street;

namespace Content;

/// <summary>What lies about on the pavement.</summary>
internal static class StreetToys
{
    public static void AddWhatWasLeftOutside(this Stage room)
    {
        // Milk and newspaper have been brought.
        room.Glass(26, 632, high: 44).Holds(Drinks.Milk);
        room.Toy(NewspaperRoll, Stuff.Paper, 50, 650);
        room.Toy(Icons.PottedPlant, Stuff.China, 252, 622, high: 84);

        // The cat would rather play football than hop.
        room.Toy(Crayon, Stuff.Wood, 610, 670);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 724, 672, high: 56).Bouncy().Tapped.Hops(height: 90).Sounds(Sounds.Playground.Kick);
        room.Pet(Species.Cat, 806, 662, Pictures.Farm.CollarBell).LookingLeft();

        room.Take(Belongings.Umbrella().StandingOn(26), 2308, 488); // by its handle: somebody has caught their bus

        // Who brought these is on the swings.
        room.Toy(Icons.Kite, Stuff.Paper, 3216, 622, high: 92).Says(Sounds.Weather.Gust).Tapped.Hops(height: 120, seconds: 1);
        room.AddSkateboard(3180, 666);

        room.Toy(Icons.Frog, Stuff.Plush, 4092, 668, high: 50).Says(Sounds.Animal.Frog).Tapped.Hops(height: 110, seconds: 0.6f);
        room.Toy(Icons.Snail, Stuff.Stone, 4050, 674, high: 38).Says(Sounds.Tap.Plop);
        room.Food(Icons.RedApple, 4446, 660, high: 38);
        room.Food(Icons.GreenApple, 4474, 672, high: 36);
    }
}
