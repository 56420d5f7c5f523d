using Content.Animals;
using Content.Cooking;
using Content.Household;
using Content.Rides;
using Content.Toys;
using static Content.Pictures.Farm;

namespace Content;

/// <summary>The barn, which is open in front: the horse in its box, tools on their hooks, and hay in the loft.</summary>
/// <remarks>
/// Positions on the barn are pixels to the right and down, from the middle of its foot. Parts are drawn in the order in which they are
/// added.
/// </remarks>
internal static class FarmBarn
{
    private static readonly Asset<GameObject> _hay = Toy.FoodTemplate("Hay", HayBunch, height: 60);

    public static void AddBarn(this Stage room, float x, float y)
    {
        Piece barn = room.AddFurniture("Barn", x, y, shadowRadius: 370).Layers(StableBack).IgnoredByLamps();
        Piece window = barn.AddGroup("Window", -170, -232).TouchArea(0, 0, width: 100, height: 100); // a part of the barn's picture
        window.Tapped().Sounds(Sounds.Tap.Glass).Puffs(Puff.Sparkles);
        AddHayRack(barn, -250, -110);
        FillHorseBoxAndToolRoom(barn);
        AddFront(barn);
        AddTrough(room, x - 230, y + 84);
    }

    /// <summary>Adds a rack in which there is always another bunch of hay.</summary>
    private static void AddHayRack(Piece barn, float x, float y)
    {
        barn.Put(HayRackBack, x, y);
        barn.AddRefillingSpot(x, y - 6, _hay);
        barn.Put(HayRackFront, x, y).WobblesWhenPressed(Sounds.Tap.Rustle);
    }

    /// <summary>Adds the two halves of the ground floor: the horse's box on the left, and the room for tools on the right.</summary>
    private static void FillHorseBoxAndToolRoom(Piece barn)
    {
        const float FLOOR_Y = -8;
        const float HOOK_Y = -200;

        Surface horseBox = barn.AddShelf(left: -306, right: -18, FLOOR_Y).MadeOf(Grounds.Wood);
        Surface toolRoom = barn.AddShelf(left: 20, right: 306, FLOOR_Y).MadeOf(Grounds.Wood);
        horseBox.AddToy(Horses.NewHorse(), -160);
        barn.AddHook(92, HOOK_Y).AddToy(Horses.Saddle);
        barn.AddHook(146, HOOK_Y).AddToy(Sheep.NewShears());
        barn.AddHook(192, HOOK_Y); // free
        barn.AddHook(242, HOOK_Y).AddClothing(Clothes.StrawHat);
        toolRoom.AddToy(HayFork, Stuff.Wood, 44).FallsOver();
        toolRoom.AddToy(Buckets.Bucket, 92);
        toolRoom.AddToy(HayHeaps.Bale, 240);
        toolRoom.AddToy(MilkCan, Stuff.Metal, 156).Holds(Drinks.Milk).NeverRunsOut();
    }

    /// <summary>Adds the half door of the horse's box, the lamp, the roof, and the loft under it.</summary>
    private static void AddFront(Piece barn)
    {
        barn.AddGroup("Stall door", -304).AddDoor(StallDoorClosed, StallDoorOpen, sounds: new(Sounds.Door.Gate));
        barn.AddLampInside(y: -300, size: 1.2f);
        Piece front = barn.Put(StableFront).IgnoredByLamps();
        front.TouchArea(0, -520, width: 300, height: 60).WobblesWhenPressed(Sounds.Tap.Wood); // only the roof takes touches
        AddLoft(barn);
        barn.AddSnowOnRoof(left: -262, right: 262, eavesY: -474, ridgeY: -570);
    }

    /// <summary>Adds the opening of the loft, out of which a touch takes hay. Toys can lie on its sill.</summary>
    private static void AddLoft(Piece barn)
    {
        Piece opening = barn.AddGroup("Loft", 0, -428).TouchArea(0, 0, width: 140, height: 110);
        opening.Dispenses(_hay).Sounds(Sounds.Tap.Rustle);
        barn.AddShelf(left: -68, right: 68, y: -374).MadeOf(Grounds.Wood);
    }

    /// <summary>Adds the horse's drinking water, in which toys float.</summary>
    private static void AddTrough(Stage room, float x, float y)
    {
        Piece trough = room.AddFurniture("Trough", x, y, shadowRadius: 100).Layers(TroughBack);
        Piece water = trough.Put(TroughWater);
        trough.AddShelf(left: -74, right: 74, y: -44).FilledWithWater().AddToy(Playthings.Duck, 30, height: 40).Shadowless();
        trough.Put(TroughFront).Pressed().Wobbles(water).Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -50);
    }
}
