using Content.Lights;
using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>Where pets live: a house that is open in front, a kennel, a cat tree to climb on, and a swing for birds.</summary>
public static class PetHouses
{
    private static readonly Color _bulbColor = Color.Hex(0xFFEB9E);

    /// <summary>Adds a house with a lamp inside, and two bulbs in front that shine at night.</summary>
    /// <returns>The floor and the shelf in the house, and a part of it to which further furniture is added.</returns>
    public static (Surface Floor, Surface Shelf, Piece Inside) AddPetHouse(this Stage room, float x, float y)
    {
        Piece house = room.AddFurniture("Pet house", x, y, shadowRadius: 370).Layers(PetHouseBack).IgnoredByLamps();
        Piece window = house.AddGroup("Window", 0, -206).TouchArea(0, 0, width: 132, height: 132);
        window.Tapped().Sounds(Sounds.Tap.Glass).Puffs(Puff.Sparkles);
        Surface shelf = house.AddShelf(left: -300, right: -158, y: -150);
        Piece furniture = house.AddGroup("Furniture");
        Surface floor = house.AddShelf(left: -300, right: 300, y: -14);

        // The lamp lights all that was added before it.
        Switch atNight = house.AddLampInside(-300, size: 1.4f);
        house.AddFront(atNight);
        return (floor, shelf, furniture);
    }

    /// <summary>Adds the front of the house, with snow on its roof in winter, and two bulbs.</summary>
    private static void AddFront(this Piece house, Switch atNight)
    {
        Piece front = house.Put(PetHouseFront).IgnoredByLamps().TouchArea(0, -440, width: 240, height: 130);
        front.Pressed().Wobbles().PlaysNextSound(Sounds.Animal.Dog, Sounds.Animal.Cat, Sounds.Animal.Bird, Sounds.Pet.RabbitSqueaks);
        house.AddSnowOnRoof(left: -372, right: 372, eavesY: -366, ridgeY: -562);

        Piece bulbs = house.AddGroup("Bulbs").Glowing().IgnoredByFingers();
        bulbs.AddLitBulb(-331, -336, _bulbColor).Scaled(0.72f);
        bulbs.AddLitBulb(329, -336, _bulbColor).Scaled(0.72f);
        atNight.Shows(bulbs);
    }

    /// <summary>Adds a kennel in which pets sleep and children hide.</summary>
    /// <returns>The bed for a pet.</returns>
    public static Holder AddKennel(this Stage room, float x, float y)
    {
        Piece kennel = room.AddFurniture("Kennel", x, y, shadowRadius: 112).Layers(KennelBack);
        Holder inside = kennel.AddPetSpot(4, -12, SocketTagValues.AREA_PET_SLEEPING);
        kennel.AddLowHidingPlace(4, -8);
        Piece roof = kennel.Put(KennelFront).TouchArea(0, -164, width: 200, height: 70);
        roof.Pressed().Wobbles().Sounds(Sounds.Animal.Puppy);
        kennel.AddSnowOnRoof(left: -120, right: 122, eavesY: -120, ridgeY: -228);
        return inside;
    }

    /// <summary>Adds a post to scratch, with two boards from which cats look down.</summary>
    public static (Holder Upper, Holder Lower) AddCatTree(this Piece room, float x, float y)
    {
        Piece tree = room.AddGroup("Cat tree", x, y);
        Piece post = tree.Put(CatTree).TouchArea(-40, -70, width: 90, height: 120);
        post.Pressed().Swings(degrees: 3).Sounds(Sounds.House.Scrub).Puffs(Puff.Dust, 0, -60);
        Holder upper = tree.AddPetSpot(-38, -144, SocketTagValues.AREA_PET_SITTING, below: 30).Facing(FacingDirection.Right);
        Holder lower = tree.AddPetSpot(38, -74, SocketTagValues.AREA_PET_SITTING, below: 30).Facing(FacingDirection.Left);
        return (upper, lower);
    }

    /// <summary>Adds a swing that hangs down from this position. It moves at a touch, and when a pet is put there.</summary>
    /// <returns>The seat for a pet on its bar.</returns>
    public static Holder AddBirdSwing(this Piece room, float x, float y)
    {
        const float BAR_Y = 134; // pixels

        Piece swing = room.AddGroup("Bird swing", x, y).Layers(SwingCord);
        swing.Put(BirdSwing, 0, BAR_Y);
        Holder perch = swing.AddPetSpot(0, BAR_Y - 5, SocketTagValues.AREA_PET_SITTING);
        swing.TouchArea(0, BAR_Y - 20, width: 90, height: 90).Pulled().Swings(degrees: 16, seconds: 2).Sounds(Sounds.Tap.Wood);
        perch.GivenByFinger.Swings(swing, degrees: 16, seconds: 2);
        return perch;
    }

    /// <summary>Adds a spot for one pet. The position is that of its feet.</summary>
    /// <param name="tag">Whether the pet sits or sleeps there.</param>
    /// <param name="below">
    /// How many pixels below that position the feet may be let go. A finger holds a pet by its neck, and children aim with that.
    /// </param>
    internal static Holder AddPetSpot(this Piece furniture, float x, float y, SocketTag? tag, float below = 80)
    {
        const float ABOVE = 100; // pixels above the position

        // The box in which the feet may be let go. Its middle isn't the position, unless it reaches as far down as up.
        Rect reach = Board.Box(0, (below - ABOVE) / 2, width: 130, height: ABOVE + below);
        return new Holder(furniture.AddGroup("Pet place", x, y), reach, tag).RequiresExactAim().ReceivesWithSound(Sounds.Tap.Cushion);
    }

    /// <summary>Makes all pets in this holder look the same way.</summary>
    internal static Holder Facing(this Holder holder, FacingDirection direction)
    {
        holder.Add<SocketPetFlipper>().desiredFacingDirection = direction;
        return holder;
    }
}
