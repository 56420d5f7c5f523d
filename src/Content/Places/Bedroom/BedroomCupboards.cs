using Content.Beauty;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Pirates;
using Content.Toys;
using static Content.Pictures.Bedroom;

namespace Content;

/// <summary>The dressing table, the bedside table, the toy chest and the doll's house, each with what is in and on it.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. On furniture, they count from where that stands or
/// hangs, and parts that are added later are drawn in front.
/// </remarks>
internal static class BedroomCupboards
{
    private const string MIRROR_MARK = "Dressing table/Mirror";

    // Nothing reads this field. Declaring it makes the marked mirror reflect the room.
    private static readonly Fitting _reflecting = LookingGlasses.Oval(MIRROR_MARK, halfWidth: 74, halfHeight: 87);

    public static void AddDressingTable(this Stage room, float x, float y)
    {
        const float TOP_Y = -136;
        const float GLASS_Y = -112; // the middle of the mirror's glass, from the top of the table

        Piece table = room.Stand("Dressing table", x, y, shadow: 150).Layers(DressingTable).Answers(Sounds.Tap.Wood);
        Piece mirror = table.Thing("Mirror", 0, TOP_Y).Layers(MirrorGlass).ShowsAtNight(MirrorGlassNight);
        mirror.Thing("Glass", 0, GLASS_Y).FindableAs(MIRROR_MARK);
        Piece reflection = mirror.Thing("Reflection", 0, GLASS_Y);
        mirror.Layers(MirrorFrame).Pressed().Wobbles().Reflects(reflection, Icons.RabbitFace, Icons.CatFace, Icons.Panda)
            .Sounds(Sounds.Body.Kiss).Puffs(Puff.Hearts, 0, -120);

        Surface top = table.Shelf(left: -146, right: 146, TOP_Y);
        top.Toy(Cosmetics.Lipstick, -116);
        top.Toy(Cosmetics.Lotion, 106);

        table.AddPlainDrawer(-80, -58, drawer => drawer.Toy(Treasures.Ring, height: 50));
        table.AddPlainDrawer(80, -58, drawer => drawer.Toy(Cosmetics.HairPick, height: 62));

        Piece stool = room.Stand("Stool", x + 180, 744, shadow: 50).Layers(Stool).Answers(Sounds.Tap.Cushion);
        stool.Chair(0, -80).Person(Cast.Poppy);
    }

    /// <returns>The switch of the lamp on the table.</returns>
    public static Switch AddBedsideTable(this Stage room, float x, float y)
    {
        Piece table = room.Stand("Bedside table", x, y, shadow: 66).Layers(Bedside).Answers(Sounds.Tap.Wood);
        table.Shelf(left: -50, right: 50, y: -22).Toy(Reading.OpenBook, height: 24);
        table.AddPlainDrawer(0, -50, drawer => drawer.Toy(Foods.Cookie, height: 52));

        return table.Thing("Bedside lamp", 0, -124).Lamp(LampOff, LampOn, lightX: 0, lightY: -72, glow: 0.7f);
    }

    public static void AddToyChest(this Stage room, float x, float y)
    {
        Piece chest = room.Stand("Toy chest", x, y, shadow: 110);
        Piece shut = chest.Put(ToyChestClosed);
        Piece open = chest.Thing("Open");
        Piece lid = open.Put(ToyChestOpenBack);
        Holder inside = open.Container(0, -80, width: 190);
        inside.Toy(CuddlyToys.TRex, -46);
        inside.Toy(Playthings.Kite, 60);
        inside.Toy(Balls.Basketball, 14);
        open.HidingPlace(0, -60).ForChildren();
        Piece front = open.Put(ToyChestOpenFront);

        chest.Switch(isOn: true).FlippedBy(shut, lid, front).Hides(shut).Shows(open).Clatters(DoorSounds.Lid)
            .TurnedOn.Puffs(Puff.Sparkles, 0, -100);
    }

    public static void AddDollsHouse(this Stage room, float x, float y)
    {
        Piece house = room.Stand("Doll's house", x, y, shadow: 130);
        Piece shut = house.Put(DollsHouseClosed);
        Piece open = house.Thing("Open");
        Piece walls = open.Put(DollsHouseOpen);

        Surface downstairs = open.Shelf(left: -98, right: 98, y: -11);
        Surface upstairs = open.Shelf(left: -98, right: 98, y: -82);
        downstairs.Toy(Icons.Bed, Stuff.Wood, -50, height: 40).Says(Sounds.Tap.Spring);
        downstairs.Toy(Icons.Bathtub, Stuff.China, 52, height: 40).Says(Sounds.Water.Bubbles).Tapped.Puffs(Puff.Bubbles, 0, -30);
        upstairs.Toy(CuddlyToys.Mouse, -52);
        upstairs.Toy(Icons.Chair, Stuff.Wood, 50, height: 44);
        open.Shelf(left: -70, right: 70, y: -152).Toy(CuddlyToys.Cat, 4, height: 44);

        house.Switch(isOn: true).FlippedBy(shut, walls).Hides(shut).Shows(open)
            .Clatters(DoorSounds.Cupboard with { Close = Sounds.Bell.Door });
    }

    private static void AddPlainDrawer(this Piece furniture, float x, float y, Action<Holder> inside) =>
        furniture.Drawer(DrawerClosed, DrawerOpenBack, DrawerOpenFront, inside, x: x, y: y);
}
