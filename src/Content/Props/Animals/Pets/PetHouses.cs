using Content.Lights;
using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>Where pets live: a house that is open in front, a kennel, and what they climb on and swing from.</summary>
public static class PetHouses
{
    private const float BULB = 0.72f;

    /// <summary>Gives its floor and its shelf.</summary>
    public static (Surface Floor, Surface Shelf, Piece House) AddPetHouse(this Stage room, float x, float y)
    {
        Piece house = room.Stand("Pet house", x, y, shadow: 370).Layers(PetHouseBack).BeyondLamps();
        house.Thing("Window", 0, -206).TouchArea(0, 0, 132, 132).Tapped().Sounds(Sounds.Tap.Glass).Puffs(Puff.Sparkles);
        Surface shelf = house.Shelf(-300, -158, -150);
        Piece furniture = house.Thing("Furniture");
        Surface floor = house.Shelf(-300, 300, -14);
        Switch night = house.LampInside(-300, size: 1.4f);
        house.Put(PetHouseFront).BeyondLamps().TouchArea(0, -440, 240, 130).Pressed().Wobbles().SoundsInTurn(
            Sounds.Animal.Dog, Sounds.Animal.Cat, Sounds.Animal.Bird, Sounds.Pet.Rabbit);
        house.SnowOnRoof(-372, 372, eavesY: -366, ridgeY: -562);
        Piece bulbs = house.Thing("Bulbs").Glowing().IgnoredByFingers();
        foreach (float post in new float[] { -331, 329 }) bulbs.LitBulb(post, -336, Color.Hex(0xFFEB9E)).Scaled(BULB);
        night.Shows(bulbs);
        return (floor, shelf, furniture);
    }

    /// <summary>Pets sleep there, and children hide.</summary>
    public static Holder AddKennel(this Stage room, float x, float y)
    {
        Piece kennel = room.Stand("Kennel", x, y, shadow: 112).Layers(KennelBack);
        Holder inside = kennel.PetPlace(4, -12, SocketTagValues.AREA_PET_SLEEPING);
        kennel.LowHidingPlace(4, -8);
        kennel.Put(KennelFront).TouchArea(0, -164, 200, 70).Pressed().Wobbles().Sounds(Sounds.Animal.Puppy);
        kennel.SnowOnRoof(-120, 122, eavesY: -120, ridgeY: -228);
        return inside;
    }

    /// <summary>A post to scratch, and two places to look down from.</summary>
    public static (Holder Upper, Holder Lower) AddCatTree(this Piece room, float x, float y)
    {
        Piece tree = room.Thing("Cat tree", x, y);
        tree.Put(CatTree).TouchArea(-40, -70, 90, 120).Pressed()
            .Swings(degrees: 3).Sounds(Sounds.House.Scrub).Puffs(Puff.Dust, 0, -60);
        return (tree.PetPlace(-38, -144, SocketTagValues.AREA_PET_SITTING, below: 30).Facing(FacingDirection.Right),
            tree.PetPlace(38, -74, SocketTagValues.AREA_PET_SITTING, below: 30).Facing(FacingDirection.Left));
    }

    /// <summary>It hangs down from that point, and swings with whoever is on it.</summary>
    public static Holder AddBirdSwing(this Piece room, float x, float y)
    {
        const float BAR = 134;
        Piece swing = room.Thing("Bird swing", x, y).Layers(SwingCord);
        swing.Put(BirdSwing, 0, BAR);
        Holder perch = swing.PetPlace(0, BAR - 5, SocketTagValues.AREA_PET_SITTING);
        swing.TouchArea(0, BAR - 20, 90, 90).Pulled().Swings(degrees: 16, seconds: 2).Sounds(Sounds.Tap.Wood);
        perch.Given.Swings(swing, degrees: 16, seconds: 2);
        return perch;
    }

    /// <summary>Adds a place for one pet, by the point of its feet.</summary>
    /// <param name="below">How far below that its feet may be let go: it is held by its head, and that is what a child aims.</param>
    internal static Holder PetPlace(this Piece furniture, float x, float y, SocketTag? tag, float below = 80) =>
        new Holder(furniture.Thing("Pet place", x, y), Board.Box(0, (below - 100) / 2, 130, below + 100), tag)
            .TakesByPivot().Sounding(Sounds.Tap.Cushion);

    /// <summary>All pets in it look that way.</summary>
    internal static Holder Facing(this Holder place, FacingDirection direction)
    {
        place.Add<SocketPetFlipper>().desiredFacingDirection = direction;
        return place;
    }
}
