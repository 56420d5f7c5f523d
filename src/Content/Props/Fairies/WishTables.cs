using static Content.Pictures.Campsite;

namespace Content.Fairies;

/// <summary>
/// A table made of a toadstool, with food on a plate. When a fairy has hovered over the plate for a while, the food becomes another treat.
/// </summary>
public static class WishTables
{
    /// <summary>The tag by which the table notices a fairy over the plate. Only fairies have it.</summary>
    internal static readonly Asset<SocketTag> HoveringFairyTag = SocketTagValues.DefineTag("FAIRY_OVER_PLATE");

    private const float PLATE_Y = -128; // pixels from the table's foot up to the food

    /// <summary>What the food can become.</summary>
    private static readonly Asset<GameObject>[] _treats =
    [
        Toy.FoodTemplate("Star toast", FoodStarToast),
        Toy.FoodTemplate("Moon cheese", FoodMoonCheese),
        Toy.FoodTemplate("Flower cake", FoodFlowerCake),
        Toy.FoodTemplate("Mushroom muffin", FoodMushroomMuffin),
        Toy.FoodTemplate("Cloud candy", FoodCloudCandy),
        Toy.FoodTemplate("Honey pancakes", FoodHoneyPancakes),
        Toy.FoodTemplate("Berry heart", FoodBerryHeart),
        Toy.FoodTemplate("Rainbow soup", FoodRainbowSoup),
    ];

    private static readonly Puff _cloud =
        new("Wish", new(WishPuff1, WishPuff2, WishPuff3) { Count = 4, Size = 0.9f, Speed = 0.9f, SpreadDegrees = 60 });

    /// <summary>Adds the table, with its foot at this position and a bowl of soup on the plate.</summary>
    public static void AddWishTable(this Stage room, float x, float y)
    {
        Piece table = room.AddFurniture("Wish table", x, y, shadowRadius: 90).Layers(WishTable);
        table.TouchArea(0, -50, width: 130, height: 100).WobblesWhenPressed(Sounds.Tap.Wobble);
        table.AddShelf(left: -96, right: 96, PLATE_Y + 8).MadeOf(Grounds.Wood);
        table.Put(WishPlate, 0, -122);
        Piece hint = table.AddGroup("Hint", 0, -210).Glowing().Layers(WishHint);
        table.Always().Sways(hint, degrees: 4, seconds: 3);
        Piece glow = table.AddGroup("Glow", 0, PLATE_Y - 40).Glowing().Layers(WishPuff2);

        Holder plate = table.AddSpot(0, PLATE_Y, SocketTagValues.CONSUME_FOOD).DropsOldestWhenFull();
        plate.AddToy(Toy.NewFood(FoodRainbowSoup).NeverComesBack()); // otherwise, it would come back later and lie beside another treat

        CorvelleSecondFoodChanger changer = table.Add<CorvelleSecondFoodChanger>();
        Rect fairyBox = Board.Box(0, 0, width: 220, height: 190); // around the fairy's place
        Holder fairyPlace = table.AddHoverZone("Fairy's place", fairyBox, HoveringFairyTag, 0, -226).ShowsWhileHeldOver(glow);
        changer.fairyHoveringArea = fairyPlace.Socket;
        changer.foodPlace = plate.Socket;
        ParticleSystemEntity cloud = _cloud.AddTo(table.AddGroup("Magic", 0, PLATE_Y - 20));
        changer.particleEntity = cloud; // nothing reads this field, but it is saved
        changer.holdingSimpleSpawner = table.AddTreats(plate, cloud);
    }

    /// <summary>Adds the component that puts the next treat onto the plate.</summary>
    private static HoldingSimpleSpawner AddTreats(this Piece table, Holder plate, ParticleSystemEntity cloud)
    {
        HoldingSimpleSpawner treats = table.Add<HoldingSimpleSpawner>();
        treats.items = [.. _treats.Select(treat => treat.Value)];
        treats.spawnTransforms = [plate.Transform];
        treats.spawnTimeLimit = 0; // the next treat may come at any time
        treats.onlySpawnInEmptyTransforms = false; // the old food vanishes only a moment after the new treat has come
        treats.beginFallAfter = false; // a treat stays on the plate
        treats.doNotDestroy = true; // a treat stays until it is eaten
        treats.spawnAudio = Sounds.Magic.Appear;
        treats.spawnParticle = cloud;
        return treats;
    }
}
