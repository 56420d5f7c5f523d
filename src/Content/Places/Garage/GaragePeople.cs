using Content.Cooking;
using Content.Pirates;
using Content.Vehicles;
using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The people in the garage: those who mend the cars, and those who wait for one.</summary>
internal static class GaragePeople
{
    public static readonly CastMember Mechanic =
        new("Angus", Man, Porcelain, Crop, Ginger, Tee.In(0xffc94d), Dungarees.In(0x5f8fd6), Sneakers) { Beard = BeardStyle.Beard };
    public static readonly CastMember Painter =
        new("Nadia", Woman, Cocoa, Bun, Black, Tee.In(0xfff0d2), Dungarees.In(0x3fb0b8), Sneakers);
    public static readonly CastMember Apprentice =
        new("Mei", TeenGirl, Honey, Ponytail, Black, Jeans, Tee.In(0xf2705f), Sneakers) { Mood = Wonder };
    public static readonly CastMember WaitingBoy =
        new("Tobi", Boy, Cocoa, Afro, Black, Jeans.In(0x3f8fe0), Tee.In(0xffd53f), Sneakers) { Mood = Laugh };
    public static readonly CastMember WaitingGirl =
        new("Maisie", Girl, Porcelain, Ponytail, Ginger, Dress.In(0x8d7fe0), PartyShoes) { Mood = Laugh };
    public static readonly CastMember Driver =
        new("Rupert", Man, Caramel, Sweep, Silver, Jeans.In(0x6b5a80), Pullover.In(0x6fc95f), Sneakers, RoundGlasses);

    public static void AddGaragePeople(this Stage room)
    {
        room.AddPerson(WaitingBoy, 1730, 738);
        room.AddPerson(Mechanic, 3184, 716).Holds(Foods.Sandwich, Side.Right);
        room.AddPerson(Painter, 3888, 722);
        room.AddPerson(Apprentice, 916, 716);
        room.AddPerson(WaitingGirl, 252, 742);
        room.AddPerson(Driver, 1070, 730).Holds(
            Toy.FromPicture(Pictures.Garage.CarKey, Stuff.LightMetal).GrippedAt(-17, -16).SoundsWhenTapped(Sounds.Vehicle.CarHorn)
                .StartsCars().Unlocks());
    }
}
