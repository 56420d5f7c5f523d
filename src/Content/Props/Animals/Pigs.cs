using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>A pig that loves mud: it gets dirty in a puddle of it, and clean in a tub or under a sponge.</summary>
public static class Pigs
{
    private static readonly Muzzle _muzzle = new(PigHead, PigEyes, PigEyelids, PigMouth, PigMouthOpen, (10, 0));

    public static Toy NewPig(bool isMuddy = true)
    {
        Piece tail = null!;
        Toy pig = new Toy("Pig", Stuff.Plush, look =>
        {
            tail = look.Put(PigTail, -62, -67);
            look.Put(PigLegFar, 38, -35);
            look.Put(PigLegFar, -24, -35);
            look.Put(PigBody);
            look.Put(PigLeg, 24, -34);
            look.Put(PigLeg, -38, -34);
        }).GetsDirty(PigMud, isMuddy);
        _muzzle.AddTo(pig.Look, 43, -41);
        pig.Refit().Bulky().Tagged(SocketTagValues.AREA_PET_SITTING).Says(Sounds.Animal.Pig);
        pig.Tapped.Hops(height: 26).Spins(tail);
        pig.Tickled.Sounds(Sounds.Animal.Pig).Spins(tail).PuffsOver(Puff.Hearts);
        return pig;
    }
}
