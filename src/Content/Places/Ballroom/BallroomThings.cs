using Content.Household;

namespace Content;

/// <summary>Who has come to the ball, and what they brought and lost.</summary>
internal static class BallroomThings
{
    public static void AddBallroomThings(this Stage room)
    {
        room.Person(BallroomPeople.Aurelio, 520, 730).Holds(BallroomBuffet.NewPunch());
        room.Toy(Icons.Ring, Stuff.LightMetal, 334, 668, high: 34).Says(Sounds.Bell.Jingle).Tapped.Puffs(Puff.Sparkles); // somebody ran
        AddPresents(room, 668, 738);
        room.Clothing(BallClothes.PrincesCrown, 930, 742); // nobody has claimed the empty throne yet
        AddMagic(room, 2640, 738);
        AddDressingUp(room, 2900, 736);
        AddSweets(room, 4000, 742);
    }

    /// <summary>For the princess, from him who has brought her punch.</summary>
    private static void AddPresents(Stage room, float x, float y)
    {
        room.Scatter(
        [
            (Icons.Bouquet, Stuff.Plant, 84, Sounds.Tap.Rustle, x - 40, y - 26),
            (Icons.HeartWithRibbon, Stuff.Paper, 54, Sounds.Magic.Sparkle, x + 82, y - 4),
        ]);
        room.Toy(Icons.WrappedGift, Stuff.Paper, x + 22, y - 20, high: 92).Lodges(Icons.Frog, Sounds.Animal.Frog, high: 52);
        room.Toy(Icons.LoveLetter, Stuff.Paper, x - 14, y + 2, high: 40).AsMail().Says(Sounds.House.Page);
    }

    /// <summary>What the band plays in turn, and a hat that is not empty.</summary>
    private static void AddMagic(Stage room, float x, float y)
    {
        room.Clothing(Clothes.TopHat, x, y).Lodges(Icons.RabbitFace, Sounds.Toy.Squeak, high: 48, y: -14)
            .Tapped.Puffs(Puff.Sparkles, 0, -70);
        room.Toy(Icons.MagicWand, Stuff.Wood, x + 94, y + 4, high: 54).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -40);
        room.Scatter(
        [
            (Icons.Accordion, Stuff.Wood, 66, Sounds.Play.Accordion, x - 220, y - 26),
            (Icons.Flute, Stuff.Wood, 50, Sounds.Play.Flute, x - 176, y),
        ]);
    }

    /// <summary>Before the looking-glass: one who could not choose has left it all on the floor.</summary>
    private static void AddDressingUp(Stage room, float x, float y)
    {
        room.Clothing(BallClothes.ButterflyMask, x - 24, y - 20);
        room.Clothing(BallClothes.StarTiara, x + 140, y + 4);
        room.Clothing(Clothes.PartyShoes, x + 22, y + 6);
        room.Clothing(Clothes.BalletShoes, x + 320, y - 62);
        room.Scatter(
        [
            (Icons.Handbag, Stuff.Cloth, 66, Sounds.Handle.Zip, x + 64, y - 24),
            (Icons.NestingDolls, Stuff.Wood, 76, Sounds.Tap.Wood, x + 560, y - 22),
            (Icons.NestingDolls, Stuff.Wood, 58, Sounds.Tap.Wood, x + 612, y - 12),
            (Icons.NestingDolls, Stuff.Wood, 42, Sounds.Tap.Wood, x + 652, y - 4),
        ]);
    }

    /// <summary>The cat has heard who lives in the cake.</summary>
    private static void AddSweets(Stage room, float x, float y)
    {
        room.Toy(Icons.Cat, Stuff.Plush, x - 262, y - 4, high: 92).Says(Sounds.Animal.Cat).Tapped.Hops(height: 22);
        Carrier basket = Carrier.Basket("Fruit basket", Stuff.Wood, Pictures.Shop.BasketBack, Pictures.Shop.BasketFront, bottom: -32)
            .On(room, x, y);
        basket.Inside.Food(Icons.Grapes, -28, high: 56);
        basket.Inside.Food(Icons.Strawberry, 22, high: 40);
        room.Food(Icons.Cherries, x - 84, y + 2, high: 42);
    }
}
