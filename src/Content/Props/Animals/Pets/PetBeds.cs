using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>Beds in which pets sleep, and a cushion on which they sit. All of them can be carried about, together with the pet.</summary>
public static class PetBeds
{
    // Pixels from the foot of the bed or the cushion.
    private const float MATTRESS_Y = -16;
    private const float CUSHION_TOP_Y = -36;

    // Each bed looks as if it were made for one species, but any pet can sleep there.
    public static readonly ToyKind Dogs = Bed(Species.Dog, BedDogBack, BedDogFront);
    public static readonly ToyKind Cats = Bed(Species.Cat, BedCatBack, BedCatFront);
    public static readonly ToyKind Birds = Bed(Species.Bird, BedBirdBack, BedBirdFront);
    public static readonly ToyKind Rabbits = Bed(Species.Rabbit, BedRabbitBack, BedRabbitFront);
    public static readonly ToyKind Snakes = Bed(Species.Snake, BedSnakeBack, BedSnakeFront);

    public static readonly ToyKind Cushion = new(CushionPurple, Stuff.Cloth)
    {
        Name = "Cushion",
        SetUp = toy => toy.HasInside(look => look.AddPetSpot(0, CUSHION_TOP_Y, SocketTagValues.AREA_PET_SITTING)).Bulky(),
    };

    private static ToyKind Bed(Species species, Picture back, Picture front) => new(back, Stuff.Cloth)
    {
        Name = $"{species.Name}'s bed",
        SetUp = toy => toy.HasInside(look =>
        {
            Holder mattress = look.AddPetSpot(0, MATTRESS_Y, SocketTagValues.AREA_PET_SLEEPING);
            look.Put(front);
            return mattress;
        }).Bulky(),
    };
}
