using Content.Beauty;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Pirates;
using Content.Toys;
using static Content.Pictures.Bedroom;

namespace Content;

/// <summary>The dressing table, the bedside table, the toy chest and the doll's house, each with what is in and on it.</summary>
/// <remarks>Positions are pixels; those of parts count from the foot of their furniture, to the right and down.</remarks>
internal static class BedroomCupboards
{
    private static readonly Fitting _reflecting = LookingGlasses.Oval("Dressing table/Mirror", halfWidth: 74, halfHeight: 87);

    /// <summary>Adds a table with two drawers, a stool, and a mirror that shows an animal's face at a touch.</summary>
    public static void AddDressingTable(this Stage room, float x, float y)
    {
        const float TOP_Y = -136;
        const float GLASS_Y = -112; // the middle of the mirror's glass, from the top of the table

        Piece table = room.AddFurniture("Dressing table", x, y, shadowRadius: 150).Layers(DressingTable)
            .WobblesWhenPressed(Sounds.Tap.Wood);
        Piece mirror = table.AddGroup("Mirror", 0, TOP_Y).Layers(MirrorGlass).ShowsAtNight(MirrorGlassNight);
        mirror.AddGroup("Glass", 0, GLASS_Y).CompletedBy(_reflecting);
        Piece reflection = mirror.AddGroup("Reflection", 0, GLASS_Y);
        mirror.Layers(MirrorFrame);
        Moment mirrorPressed = mirror.Pressed().Wobbles().Reflects(reflection, Icons.RabbitFace, Icons.CatFace, Icons.Panda);
        mirrorPressed.Sounds(Sounds.Body.Kiss).Puffs(Puff.Hearts, 0, -120);

        Surface top = table.AddShelf(left: -146, right: 146, TOP_Y);
        top.AddToy(Cosmetics.Lipstick, -116);
        top.AddToy(Cosmetics.Lotion, 106);

        table.AddPlainDrawer(-80, -58, drawer => drawer.AddToy(Treasures.Ring, height: 50));
        table.AddPlainDrawer(80, -58, drawer => drawer.AddToy(Cosmetics.HairPick, height: 62));

        Piece stool = room.AddFurniture("Stool", x + 180, y + 144, shadowRadius: 50).Layers(Stool).WobblesWhenPressed(Sounds.Tap.Cushion);
        stool.AddChair(0, -80).AddPerson(Cast.Poppy);
    }

    /// <returns>The switch of the lamp on the table.</returns>
    public static Switch AddBedsideTable(this Stage room, float x, float y)
    {
        Piece table = room.AddFurniture("Bedside table", x, y, shadowRadius: 66).Layers(Bedside).WobblesWhenPressed(Sounds.Tap.Wood);
        table.AddShelf(left: -50, right: 50, y: -22).AddToy(Reading.OpenBook, height: 24);
        table.AddPlainDrawer(0, -50, drawer => drawer.AddToy(Foods.Cookie, height: 52));

        return table.AddGroup("Bedside lamp", 0, -124).AddLamp(LampOff, LampOn, lightX: 0, lightY: -72, lightSize: 0.7f);
    }

    /// <summary>Adds a chest of toys that a touch opens and shuts. A child can hide in it.</summary>
    public static void AddToyChest(this Stage room, float x, float y)
    {
        Piece chest = room.AddFurniture("Toy chest", x, y, shadowRadius: 110);
        Piece shut = chest.Put(ToyChestClosed);
        Piece open = chest.AddGroup("Open");
        Piece lid = open.Put(ToyChestOpenBack);
        Holder inside = open.AddContainer(0, -80, width: 190);
        inside.AddToy(CuddlyToys.TRex, -46);
        inside.AddToy(Playthings.Kite, 60);
        inside.AddToy(Balls.Basketball, 14);
        open.AddHidingPlace(0, -60).ForChildren();
        Piece front = open.Put(ToyChestOpenFront);

        chest.AddSwitch(isOn: true).FlippedBy(shut, lid, front).Hides(shut).Shows(open).PlaysDoorSounds(DoorSounds.Lid)
            .TurnedOn.Puffs(Puff.Sparkles, 0, -100);
    }

    /// <summary>Adds a doll's house with two floors and a roof. A touch opens and shuts its front.</summary>
    public static void AddDollsHouse(this Stage room, float x, float y)
    {
        Piece house = room.AddFurniture("Doll's house", x, y, shadowRadius: 130);
        Piece shut = house.Put(DollsHouseClosed);
        Piece open = house.AddGroup("Open");
        Piece walls = open.Put(DollsHouseOpen);

        Surface downstairs = open.AddShelf(left: -98, right: 98, y: -11);
        Surface upstairs = open.AddShelf(left: -98, right: 98, y: -82);
        downstairs.AddToy(Icons.Bed, Stuff.Wood, -50, height: 40).SoundsWhenTapped(Sounds.Tap.Spring);
        downstairs.AddToy(Icons.Bathtub, Stuff.China, 52, height: 40)
            .SoundsWhenTapped(Sounds.Water.Bubbles).Tapped.Puffs(Puff.Bubbles, 0, -30);
        upstairs.AddToy(CuddlyToys.Mouse, -52);
        upstairs.AddToy(Icons.Chair, Stuff.Wood, 50, height: 44);
        open.AddShelf(left: -70, right: 70, y: -152).AddToy(CuddlyToys.Cat, 4, height: 44);

        DoorSounds sounds = DoorSounds.Cupboard with { Close = Sounds.Bell.Door }; // the front has a door with a bell
        house.AddSwitch(isOn: true).FlippedBy(shut, walls).Hides(shut).Shows(open).PlaysDoorSounds(sounds);
    }

    private static void AddPlainDrawer(this Piece furniture, float x, float y, Action<Holder> inside) =>
        furniture.AddDrawer(DrawerClosed, DrawerOpenBack, DrawerOpenFront, inside, x: x, y: y);
}
