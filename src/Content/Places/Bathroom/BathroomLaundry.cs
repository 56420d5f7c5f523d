using Content.Animals;
using Content.Household;
using Content.Toys;
using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>The right end of the bathroom: the washing, the towels, and the basket into which parcels fall from the kitchen.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. On furniture, they count from where that stands or
/// hangs, and parts that are added later are drawn in front.
/// </remarks>
internal static class BathroomLaundry
{
    public static void AddTowels(this Surface top)
    {
        top.Toy(Towels.Blue, -40);
        top.Toy(Towels.Yellow, 40);
    }

    /// <summary>Hangs clothes, a towel and a wet teddy bear on the line.</summary>
    public static void AddWashing(this Holder[] pegs)
    {
        pegs[0].Toy(Towels.Blue, height: 21);
        pegs[1].Clothing(Clothes.Glove);
        pegs[2].Clothing(Clothes.Shorts); // the next peg stays free for a child's own washing
        pegs[4].Toy(CuddlyToys.TeddyBear).Says(Sounds.Body.Sneeze).Tapped.Puffs(Puff.Drops, 0, -20);
    }

    public static void AddLaundryBasket(this Stage room, float x, float y)
    {
        Piece basket = room.Stand("Laundry basket", x, y, shadow: 64).Layers(LaundryBasketBack);
        basket.Container(0, -72, width: 116).Capacity(6); // for clothes
        basket.Container(0, -72, width: 116).Capacity(1).Taking(SocketTagValues.AREA_PET_SITTING).Pet(Species.Cat, 10);
        basket.HidingPlace(0, -62, width: 110).ForChildren();
        basket.Put(LaundryBasketFront).Answers(Sounds.Tap.Rustle);
    }

    /// <summary>Adds two people, and the clothes that lie in front of them.</summary>
    /// <param name="x">The middle of the laundry basket, to the left of them.</param>
    public static void AddPeopleBesideLaundry(this Stage room, float x)
    {
        room.Person(Cast.Tess, x + 164, 716).Holds(Towels.Coral, Side.Right);
        room.Person(Cast.Dotty, x + 456, 736).Holds(Basins.NewToothbrush(ToothbrushGreen), Side.Right);
        room.Clothing(Clothes.MuddyBoots, x + 276, 720);
        room.Clothing(Clothes.Socks, x + 350, 744);
    }

    public static void AddTowelRail(this Stage room, float x, float y)
    {
        Piece rail = room.Thing("Towel rail", x, y);
        rail.Put(TowelRail).Answers(Sounds.Tap.Metal);
        rail.Hook(-42, -2).Toy(Towels.Yellow);
        rail.Hook(42, -2).Toy(Towels.Coral);
    }

    /// <summary>Adds the basket below the chute, which shakes when a parcel lands in it.</summary>
    public static void AddParcelBasket(this Stage room, float x, float y)
    {
        Piece basket = room.Stand("Parcel basket", x, y, shadow: 94).Layers(ParcelBasketBack);
        Surface bottom = basket.Shelf(left: -80, right: 80, y: -28).MadeOf(Grounds.Carpet);
        basket.HidingPlace(0, -44).ForChildren();
        Piece front = basket.Put(ParcelBasketFront).TouchArea(0, -8, width: 180, height: 44).Answers(Sounds.Tap.Rustle);
        bottom.Landed.Wobbles(front);
        bottom.Toy(LetterBoxes.Parcel, -52, height: 50);
    }
}
