using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>Beds and cushions, which can be carried about with whoever is on them.</summary>
public static class PetBeds
{
    private const float MATTRESS = -16;
    private const float CUSHION_TOP = -36;

    // Made for one species; any sleeps in them.
    public static readonly ToyKind Dogs = Bed(Species.Dog, BedDogBack, BedDogFront);
    public static readonly ToyKind Cats = Bed(Species.Cat, BedCatBack, BedCatFront);
    public static readonly ToyKind Birds = Bed(Species.Bird, BedBirdBack, BedBirdFront);
    public static readonly ToyKind Rabbits = Bed(Species.Rabbit, BedRabbitBack, BedRabbitFront);
    public static readonly ToyKind Snakes = Bed(Species.Snake, BedSnakeBack, BedSnakeFront);

    public static readonly ToyKind Cushion = new(CushionPurple, Stuff.Cloth)
    {
        Name = "Cushion",
        Powers = toy => toy.Carries(look => look.PetPlace(0, CUSHION_TOP, SocketTagValues.AREA_PET_SITTING)).Bulky(),
    };

    private static ToyKind Bed(Species species, Picture back, Picture front) => new(back, Stuff.Cloth)
    {
        Name = $"{species.Name}'s bed",
        Powers = toy => toy.Carries(look =>
        {
            Holder mattress = look.PetPlace(0, MATTRESS, SocketTagValues.AREA_PET_SLEEPING);
            look.Put(front);
            return mattress;
        }).Bulky(),
    };
}
