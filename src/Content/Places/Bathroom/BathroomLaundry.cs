using Content.Animals;
using Content.Household;
using Content.Toys;
using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>The right end of the bathroom: the washing, the towels, and the basket into which parcels fall from the kitchen.</summary>
/// <remarks>Positions are pixels; those of parts count from the foot or the middle of their furniture.</remarks>
internal static class BathroomLaundry
{
    /// <param name="top">The top of the washing machine.</param>
    public static void AddTowels(this Surface top)
    {
        top.AddToy(Towels.Blue, -40);
        top.AddToy(Towels.Yellow, 40);
    }

    /// <summary>Hangs clothes, a towel and a wet teddy bear on the line.</summary>
    /// <param name="pegs">The five pegs of the line, from left to right.</param>
    public static void AddWashing(this Holder[] pegs)
    {
        pegs[0].AddToy(Towels.Blue, height: 21);
        pegs[1].AddClothing(Clothes.Glove);
        pegs[2].AddClothing(Clothes.Shorts);
        // pegs[3] stays free for washing that a child hangs up.
        pegs[4].AddToy(CuddlyToys.TeddyBear).SoundsWhenTapped(Sounds.Body.Sneeze).Tapped.Puffs(Puff.Drops, 0, -20);
    }

    public static void AddLaundryBasket(this Stage room, float x, float y)
    {
        Piece basket = room.AddFurniture("Laundry basket", x, y, shadowRadius: 64).Layers(LaundryBasketBack);
        basket.AddContainer(0, -72, width: 116).Capacity(6); // for clothes

        // The cat lies in a holder of its own. If it shared one with the clothes, food that a child gives it would go into the basket.
        basket.AddContainer(0, -72, width: 116).Capacity(1).TakesOnly(SocketTagValues.AREA_PET_SITTING).AddPet(Species.Cat, 10);
        basket.AddHidingPlace(0, -62, width: 110).ForChildren();
        basket.Put(LaundryBasketFront).WobblesWhenPressed(Sounds.Tap.Rustle);
    }

    /// <summary>Adds Tess and, further right, Dotty, with boots and socks on the floor between them.</summary>
    /// <param name="x">Where Tess stands.</param>
    /// <param name="y">Where Tess stands.</param>
    public static void AddPeopleBesideLaundry(this Stage room, float x, float y)
    {
        room.AddPerson(Cast.Tess, x, y).Holds(Towels.Coral, Side.Right);
        room.AddPerson(Cast.Dotty, x + 292, y + 20).Holds(Basins.NewToothbrush(ToothbrushGreen), Side.Right);
        room.AddClothing(Clothes.MuddyBoots, x + 112, y + 4);
        room.AddClothing(Clothes.Socks, x + 186, y + 28);
    }

    public static void AddTowelRail(this Stage room, float x, float y)
    {
        Piece rail = room.AddGroup("Towel rail", x, y);
        rail.Put(TowelRail).WobblesWhenPressed(Sounds.Tap.Metal);
        rail.AddHook(-42, -2).AddToy(Towels.Yellow);
        rail.AddHook(42, -2).AddToy(Towels.Coral);
    }

    /// <summary>Adds the basket below the chute, which shakes when a parcel lands in it.</summary>
    public static void AddParcelBasket(this Stage room, float x, float y)
    {
        Piece basket = room.AddFurniture("Parcel basket", x, y, shadowRadius: 94).Layers(ParcelBasketBack);
        Surface bottom = basket.AddShelf(left: -80, right: 80, y: -28).MadeOf(Grounds.Carpet);
        basket.AddHidingPlace(0, -44).ForChildren();
        Piece front = basket.Put(ParcelBasketFront).TouchArea(0, -8, width: 180, height: 44).WobblesWhenPressed(Sounds.Tap.Rustle);
        bottom.Landed.Wobbles(front);
        bottom.AddToy(LetterBoxes.Parcel, -52, height: 50);
    }
}
