using Content.Animals;
using Content.Beauty;
using Content.Games;
using Content.Household;
using Content.Toys;
using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Pictures.Farm;
using static Content.Tones;

namespace Content;

/// <summary>The pets' house and all around it, from the garden's gate to the barn.</summary>
/// <remarks>Positions are pixels from the upper left corner of the farm; those of parts count from the foot of their house.</remarks>
internal static class FarmPets
{
    private static readonly CastMember _kiki = new("Kiki", Girl, Espresso, Puffs, Brown, Dress.In(0xffb02e), Sandals);

    public static void AddPets(this Stage room)
    {
        room.AddKennel(322, 614);
        room.AddHouseWithPets(740, 606);

        room.AddSleepingDog(490, 716);
        room.AddPetsThings(860, 736);

        room.AddToy(Sponges.Sponge, 1060, 748);
        room.AddPetTub(1180, 690);
        room.AddMudPuddle(1350, 736);
    }

    /// <summary>Adds a dog asleep in its basket, with its ball and its bone beside it.</summary>
    private static void AddSleepingDog(this Stage room, float x, float y)
    {
        room.AddToy(PetBeds.Dogs, x, y).Inside.AddPet(Species.Dog, wears: CollarRed);
        room.AddToy(Balls.SoccerBall, x - 96, y + 24);
        room.AddToy(PetBowls.Bone, x + 92, y + 28);
    }

    /// <summary>Adds a cushion, a crate with neckerchiefs and scarves for pets, and a feather to play with.</summary>
    private static void AddPetsThings(this Stage room, float x, float y)
    {
        room.AddToy(PetBeds.Cushion, x + 70, y - 18);
        Holder crate = room.AddToy(Baskets.Crate, x - 20, y).Named("Pets' clothes").Inside;
        crate.AddToy(Pets.NewNeckwear(Neckerchief), -20);
        crate.AddToy(Pets.NewNeckwear(PetScarf), 22);
        room.AddToy(Playthings.Feather, x + 128, y + 6);
    }

    /// <summary>Adds the pets' house with its pets, and the girl who brushes them.</summary>
    private static void AddHouseWithPets(this Stage room, float x, float y)
    {
        (Surface floor, Surface shelf, Piece inside) = room.AddPetHouse(x, y);
        Holder upperBoard = inside.AddCatTree(234, -22).Upper;
        upperBoard.AddPet(Species.Cat, wears: CollarBell);
        inside.AddBirdSwing(-96, -360).AddPet(Species.Bird, wears: DaisyChain);

        floor.AddToy(PetBeds.Rabbits, -172).Inside.AddPet(Species.Rabbit);
        floor.AddToy(PetBeds.Snakes, -12).Inside.AddPet(Species.Snake);

        // Since she has a brush and a comb in her hands, she takes none of the pets that a child carries past her to bed.
        floor.AddPerson(_kiki, 82).Holds(NewPetBrush(Brush), Side.Right).Holds(NewPetBrush(Comb), Side.Left);

        shelf.AddFood(BowlFood, -206).Named("Bowl of food");
        shelf.AddToy(Pets.NewNeckwear(BowTie), -270);
    }

    private static Toy NewPetBrush(Picture picture) => Toy.FromPicture(picture, Stuff.Plastic).Combs();
}
