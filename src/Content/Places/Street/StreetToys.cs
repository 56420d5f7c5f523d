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
        room.Glass(36, 634, high: 42).Holds(Drinks.Milk);
        room.Toy(NewspaperRoll, Stuff.Paper, 90, 658);
        room.Take(Belongings.Umbrella().StandingOn(26), 2636, 626);
        room.Toy(Icons.PottedPlant, Stuff.China, 252, 622, high: 84);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 590, 668, high: 56).Tapped.Hops(height: 90).Sounds(Sounds.Playground.Kick);
        room.Toy(Crayon, Stuff.Wood, 680, 672);
        room.Pet(Species.Cat, 770, 664, Pictures.Farm.CollarBell).LookingLeft();
        room.Toy(Icons.Tulip, Stuff.Plant, 1330, 668, high: 60);
        room.Pet(Species.Dog, 2520, 674, Pictures.Farm.CollarRed).LookingLeft();
        room.Toy(Bone, Stuff.Wood, 2420, 672).Fetched();
        room.AddSkateboard(3110, 668);
        room.Toy(Icons.Kite, Stuff.Paper, 3196, 620, high: 76).Says(Sounds.Weather.Gust).Tapped.Hops(height: 120, seconds: 1);
        room.Toy(Icons.Snail, Stuff.Stone, 4044, 668, high: 36).Says(Sounds.Tap.Plop);
        room.Toy(Icons.Frog, Stuff.Plush, 4110, 676, high: 38).Says(Sounds.Animal.Frog).Tapped.Hops(height: 110, seconds: 0.6f);
        room.Food(Icons.RedApple, 4452, 664, high: 35);
        room.Food(Icons.GreenApple, 4506, 676, high: 35);
    }
}
