using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>Pigs. They get dirty in a puddle of mud, and clean in a tub or under a sponge.</summary>
public static class Pigs
{
    private static readonly Muzzle _muzzle = new(PigHead, PigEyes, PigEyelids, PigMouth, PigMouthOpen, MouthAt: (10, 0));

    public static Toy NewPig(bool isMuddy = true)
    {
        (Toy pig, Piece tail) = Toy.WithParts("Pig", Stuff.Plush, AddBody);
        pig.GetsDirty(PigMud, isMuddy);
        _muzzle.AddTo(pig.Look, 43, -41); // after the mud, which would otherwise cover the face
        pig.Refit().Bulky().FitsInto(SocketTagValues.AREA_PET_SITTING).SoundsWhenTapped(Sounds.Animal.Pig);
        pig.Tapped.Hops(height: 26).Spins(tail);
        pig.Tickled().Sounds(Sounds.Animal.Pig).Spins(tail).PuffsFromTop(Puff.Hearts);
        return pig;
    }

    /// <summary>Adds all but the head, from back to front.</summary>
    /// <returns>The tail.</returns>
    private static Piece AddBody(Piece look)
    {
        Piece tail = look.Put(PigTail, -62, -67);
        look.Put(PigLegFar, 38, -35);
        look.Put(PigLegFar, -24, -35);
        look.Put(PigBody);
        look.Put(PigLeg, 24, -34);
        look.Put(PigLeg, -38, -34);
        return tail;
    }
}
