using static Content.Pictures.Campsite;

namespace Content.Fairies;

/// <summary>A toadstool table with a plate. A fairy who hovers over it turns what lies there into another treat.</summary>
public static class WishTables
{
    internal static readonly Asset<SocketTag> FairysPlace = SocketTagValues.DefineTag("FAIRY_OVER_PLATE");

    private const float PLATE = -128;
    private const float FAIRY = -226;

    private static readonly Bitten _bitten = Bitten.FromAbove(
            FoodStarToast, FoodMoonCheese, FoodFlowerCake, FoodMushroomMuffin, FoodCloudCandy, FoodHoneyPancakes, FoodBerryHeart);
    private static readonly Bitten _soup = Bitten.OutOf(FoodRainbowSoup, "#f8564f", "#ffb02e", "#6fcf5a", "#4a9fe8", "#fff");

    private static readonly Asset<GameObject>[] _treats =
    [
        Treat("Star toast", FoodStarToast), Treat("Moon cheese", FoodMoonCheese), Treat("Flower cake", FoodFlowerCake),
        Treat("Mushroom muffin", FoodMushroomMuffin), Treat("Cloud candy", FoodCloudCandy), Treat("Honey pancakes", FoodHoneyPancakes),
        Treat("Berry heart", FoodBerryHeart), Treat("Rainbow soup", FoodRainbowSoup),
    ];

    private static readonly Puff _magic =
        new("Wish", new(WishPuff1, WishPuff2, WishPuff3) { Count = 4, Size = 0.9f, Speed = 0.9f, Fan = 60 });

    public static void AddWishTable(this Stage room, float x, float y)
    {
        Piece table = room.Stand("Wish table", x, y, shadow: 90).Layers(WishTable);
        table.TouchArea(0, -50, 130, 100).Answers(Sounds.Tap.Wobble);
        table.Shelf(-96, 96, PLATE + 8).MadeOf(Grounds.Wood);
        table.Put(WishPlate, 0, -122);
        Piece hint = table.Thing("Hint", 0, -210).Glowing().Layers(WishHint);
        table.Always().Sways(hint, degrees: 4, seconds: 3);
        Piece glow = table.Thing("Glow", 0, PLATE - 40).Glowing().Layers(WishPuff2);

        Holder plate = table.Spot(0, PLATE, SocketTagValues.CONSUME_FOOD).Swapping();
        plate.Take(Toy.LooseFood(FoodRainbowSoup).MadeOnce()); // or it would grow back beside the next treat

        CorvelleSecondFoodChanger magic = table.Add<CorvelleSecondFoodChanger>();
        magic.fairyHoveringArea = table.Feeler("Fairy's place", Board.Box(0, 0, 220, 190), FairysPlace, 0, FAIRY).Glows(glow).Socket;
        magic.foodPlace = plate.Socket;
        magic.particleEntity = _magic.AddTo(table.Thing("Magic", 0, PLATE - 20));

        HoldingSimpleSpawner maker = magic.holdingSimpleSpawner = table.Add<HoldingSimpleSpawner>();
        maker.items = [.. _treats.Select(treat => treat.Value)];
        maker.spawnTransforms = [plate.Transform];
        maker.spawnTimeLimit = 0;
        maker.onlySpawnInEmptyTransforms = false;
        maker.beginFallAfter = false;
        maker.doNotDestroy = true;
        maker.spawnAudio = Sounds.Magic.Appear;
        maker.spawnParticle = magic.particleEntity;
    }

    private static Asset<GameObject> Treat(string name, Picture look) => Toy.FoodTemplate(name, look);
}
