using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>Beds and cushions, which can be carried about with whoever is on them.</summary>
public static class PetBeds
{
    private const float MATTRESS = -16, CUSHION_TOP = -36;

    private static readonly (Picture Back, Picture Front)[] _beds =
    [
        (BedDogBack, BedDogFront), (BedCatBack, BedCatFront), (BedBirdBack, BedBirdFront),
        (BedRabbitBack, BedRabbitFront), (BedSnakeBack, BedSnakeFront),
    ];

    private static readonly Species[] _sleepers = [Species.Dog, Species.Cat, Species.Bird, Species.Rabbit, Species.Snake];

    /// <summary>A bed made for that species, in which any sleeps.</summary>
    public static (Toy Bed, Holder Place) NewBed(Species species)
    {
        (Picture back, Picture front) = _beds[Array.IndexOf(_sleepers, species)];
        return NewPlace($"{species.Name}'s bed", SocketTagValues.AREA_PET_SLEEPING, MATTRESS, back, front);
    }

    public static (Toy Cushion, Holder Place) NewCushion(Picture picture) =>
        NewPlace("Cushion", SocketTagValues.AREA_PET_SITTING, CUSHION_TOP, picture, null);

    private static (Toy, Holder) NewPlace(string name, SocketTag? tag, float top, Picture back, Picture? front)
    {
        Holder place = null!;
        var toy = new Toy(name, Stuff.Cloth, look =>
        {
            place = look.Layers(back).PetPlace(0, top, tag);
            if (front is not null) look.Put(front);
        });
        return (toy.Bulky(), place);
    }
}
