using Content.Animals;
using Content.Household;
using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Pictures.Farm;
using static Content.Tones;

namespace Content;

/// <summary>The pets' house and all around it, from the garden's gate to the barn: x 240 to 1400.</summary>
internal static class FarmPets
{
    private const float HOUSE = 740;

    private static readonly Bitten _bitten = Bitten.FromAbove(BowlFood);

    private static readonly CastMember _kiki = new("Kiki", Girl, Espresso, Puffs, Brown, Dress.In(0xffb02e), Sandals);

    public static void AddPets(this Stage room)
    {
        room.AddKennel(322, 614);
        room.FurnishPetHouse();

        room.Pet(Species.Dog, 400, 712, CollarRed);
        room.Take(PetBeds.NewCushion(CushionCoral).Cushion, 560, 700);
        room.Take(PetBeds.NewCushion(CushionPurple).Cushion, 850, 732);
        room.Toy(Icons.Bone, Stuff.Wood, 470, 746, high: 30).Fetched();
        room.Toy(Icons.SoccerBall, Stuff.Ball, 690, 750, high: 44).Fetched(0.7f).Bouncy();
        room.Take(Pets.NewNeckwear(Neckerchief), 620, 726);
        room.Take(Pets.NewNeckwear(PetScarf), 760, 706);
        room.Toy(Icons.Feather, Stuff.Paper, 980, 744, high: 56).Says(Sounds.Tap.Soft).Tickles();

        room.Sponge(1060, 748);
        room.AddPetTub(1180, 690);
        room.AddMudPuddle(1350, 736);
    }

    private static void FurnishPetHouse(this Stage room)
    {
        (Surface floor, Surface shelf, Piece house) = room.AddPetHouse(HOUSE, 606);
        (Holder upper, _) = house.AddCatTree(234, -22);
        upper.Pet(Species.Cat, wears: CollarBell);
        house.AddBirdSwing(-96, -330).Pet(Species.Bird);

        (Toy rabbitBed, Holder inRabbitBed) = PetBeds.NewBed(Species.Rabbit);
        floor.Take(rabbitBed, -172);
        inRabbitBed.Pet(Species.Rabbit, wears: DaisyChain);
        (Toy snakeBed, Holder inSnakeBed) = PetBeds.NewBed(Species.Snake);
        floor.Take(snakeBed, -12);
        inSnakeBed.Pet(Species.Snake);
        // With both hands full, she takes no pet that is on its way to bed.
        floor.Person(_kiki, 82).Holds(NewTickler(Brush), Side.Right).Holds(NewTickler(Comb), Side.Left);

        shelf.Food(BowlFood, -206).Named("Bowl of food");
        shelf.Take(Pets.NewNeckwear(BowTie), -270);
    }

    private static Toy NewTickler(Picture picture) => Toy.Loose(picture, Stuff.Plastic).Says(Sounds.House.Scrub).Tickles();
}
