using Content.Animals;
using Content.Household;
using Content.Toys;
using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>The right end of the bathroom: the washing, the towels, and the basket into which parcels fall from the kitchen.</summary>
internal static class BathroomLaundry
{
    /// <param name="top">The top of the washing machine.</param>
    public static void AddTowels(this Surface top)
    {
        top.AddToy(Towels.Blue, -40);
        top.AddToy(Towels.Yellow, 40);
    }

    /// <summary>Hangs clothes, a towel and a wet teddy bear on the line.</summary>
    /// <param name="pegs">The pegs of the line, from left to right.</param>
    public static void AddWashing(this Holder[] pegs)
    {
        pegs[0].AddToy(Towels.Blue, height: 21);
        pegs[1].AddClothing(Clothes.Glove);
        pegs[2].AddClothing(Clothes.Shorts); // the next peg stays free for a child's own washing
        pegs[4].AddToy(CuddlyToys.TeddyBear).SoundsWhenTapped(Sounds.Body.Sneeze).Tapped.Puffs(Puff.Drops, 0, -20);
    }

    public static void AddLaundryBasket(this Stage room, float x, float y)
    {
        Piece basket = room.AddFurniture("Laundry basket", x, y, shadowRadius: 64).Layers(LaundryBasketBack);
        basket.AddContainer(0, -72, width: 116).Capacity(6); // for clothes
        basket.AddContainer(0, -72, width: 116).Capacity(1).TakesOnly(SocketTagValues.AREA_PET_SITTING).AddPet(Species.Cat, 10);
        basket.AddHidingPlace(0, -62, width: 110).ForChildren();
        basket.Put(LaundryBasketFront).WobblesWhenPressed(Sounds.Tap.Rustle);
    }

    /// <summary>Adds two people, and the clothes that lie in front of them.</summary>
    /// <param name="x">The middle of the laundry basket, to the left of them.</param>
    public static void AddPeopleBesideLaundry(this Stage room, float x)
    {
        room.AddPerson(Cast.Tess, x + 164, 716).Holds(Towels.Coral, Side.Right);
        room.AddPerson(Cast.Dotty, x + 456, 736).Holds(Basins.NewToothbrush(ToothbrushGreen), Side.Right);
        room.AddClothing(Clothes.MuddyBoots, x + 276, 720);
        room.AddClothing(Clothes.Socks, x + 350, 744);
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
