using Content.Cooking;
using static Content.BodyKind;
using static Content.Clothes;
using static Content.FittedKitchens;
using static Content.HairStyle;
using static Content.Pictures.Cooking;
using static Content.Pictures.Kitchen;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>
/// The worktop by the garden door, with a microwave oven and a dishwasher, the shelves over it, and Levi, who stands beside it.
/// </summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the kitchen; those of parts count from the foot of their furniture. The measures of a
/// unit, such as TOP_Y, are in <see cref="FittedKitchens"/>.
/// </remarks>
internal static class KitchenAppliances
{
    private static readonly CastMember _levi =
        new("Levi", TeenBoy, Honey, Crop, Black, Jeans.In(0x4b5aa8), Tee.In(0xffc455), Sneakers) { Mood = Wonder };

    /// <summary>Adds a row of four units with a dishwasher among them, what stands on it, and two shelves on the wall.</summary>
    public static void AddMicrowaveCorner(this Stage room, float x, float y)
    {
        // The bodies of the units come first, and then their doors and drawers: see AddUnits.
        Piece worktop = room.AddFurniture("Microwave corner", x, y, shadowRadius: 336).AddUnits(
            (FIRST_UNIT_X, UnitCupboard), (SECOND_UNIT_X, DishwasherBack), (THIRD_UNIT_X, UnitDrawers), (FOURTH_UNIT_X, UnitCupboard));
        worktop.AddCupboard(FIRST_UNIT_X, left => left.AddToy(Foods.Waffle, -DOOR_X), right => right.AddToy(Foods.Bagel, DOOR_X));
        worktop.AddDrawers(THIRD_UNIT_X, upper => upper.AddToy(Fork, Stuff.LightMetal).HangsOnHooks(), lower => lower.AddPopcorn(0));
        worktop.AddCupboard(FOURTH_UNIT_X, left => left.AddCup(CupBlue, -42), right => right.AddToy(Foods.CannedFood, DOOR_X));

        Holder rack = worktop.AddDishwasher(SECOND_UNIT_X);
        rack.AddPlate(-44, isDirty: true);
        rack.AddPlate(-22, isDirty: true);
        rack.AddCup(CupYellow, 30);

        worktop.AddMicrowave(170, TOP_Y);
        Surface top = worktop.AddShelf(left: -334, right: 334, y: TOP_Y + 4);
        top.AddPopcorn(-264);
        top.AddPopcorn(-170);
        top.AddToy(SpoonMetal, Stuff.LightMetal, -96).HangsOnHooks().Stirs();

        room.AddSoupShelf(x - 190, 250);
        room.AddPerson(_levi, x + 388, 700);
        room.AddSauceShelf(x + 444, 330);
    }

    private static void AddSoupShelf(this Stage room, float x, float y)
    {
        Surface shelf = room.AddWallShelf("Soup shelf", x, y, Pictures.LivingRoom.ShelfLong, halfWidth: 130);
        shelf.AddToy(Glassware.Mug, -84).Holds(Drinks.Cocoa);
        shelf.AddToy(Foods.PotOfFood, -4);
        shelf.AddToy(Foods.Pancakes, 78).Tapped.Hops(height: 60).Spins();
    }

    private static void AddSauceShelf(this Stage room, float x, float y)
    {
        Surface shelf = room.AddWallShelf("Sauce shelf", x, y, Pictures.LivingRoom.ShelfShort, halfWidth: 84);
        shelf.AddToy(Sauces.NewMustard(), -56);
        shelf.AddToy(Sauces.NewChocolateSauce(), 0);
        shelf.AddToy(Sauces.NewHerbs(), 56);
    }

    private static Surface AddWallShelf(this Stage room, string name, float x, float y, Picture look, float halfWidth) =>
        room.AddGroup(name, x, y).Layers(look).WobblesWhenPressed(Sounds.Tap.Wood).AddShelf(left: -halfWidth, right: halfWidth, y: -3);
}
