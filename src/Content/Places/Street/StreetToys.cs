using Content.Animals;
using Content.Art;
using Content.Cooking;
using Content.Games;
using Content.Plants;
using Content.Rides;
using Content.Toys;
using static Content.Pictures.Street;

namespace Content;

/// <summary>The toys and pets on the pavement of the left half of the street.</summary>
/// <remarks>Positions are pixels from the upper left corner of the street.</remarks>
internal static class StreetToys
{
    public static void AddStreetToys(this Stage room)
    {
        // Beside the cottage's door: the milk and the newspaper that were delivered.
        room.AddToy(Glassware.Glass, 26, 632, height: 44).Holds(Drinks.Milk);
        room.AddToy(NewspaperRoll, Stuff.Paper, 50, 650);
        room.AddToy(Flowers.PottedPlant, 252, 622, height: 84);

        // Around the hopscotch: chalk, and a cat with a football.
        room.AddToy(ArtSupplies.Crayon with { Look = Crayon, Height = 0 }, 610, 670); // this crayon is as large as its picture
        room.AddToy(Balls.SoccerBall, 724, 672);
        room.AddPet(Species.Cat, 806, 662, Pictures.Farm.CollarBell).LookingLeft();

        room.AddToy(Belongings.Umbrella, 2308, 635); // forgotten at the bus stop

        // Left at the playground's gate.
        room.AddToy(Playthings.Kite, 3216, 622);
        room.AddSkateboard(3180, 666);

        // Around the fountain.
        room.AddToy(CuddlyToys.Frog, 4092, 668);
        room.AddToy(CuddlyToys.Snail, 4050, 674);
        room.AddToy(Foods.RedApple, 4446, 660);
        room.AddToy(Foods.GreenApple, 4474, 672);
    }
}
