namespace Content;

/// <summary>Who has come to the ball, and what they brought and lost.</summary>
internal static class BallroomThings
{
    public static void AddBallroomThings(this Stage room)
    {
        room.Person(BallroomPeople.Aurelio, 520, 730).Holds(BallroomBuffet.NewPunch());

        room.Scatter(
        [
            (Icons.Feather, Stuff.Paper, 46, Sounds.Tap.Rustle, 60, 744),
            (Icons.Rose, Stuff.Plant, 62, Sounds.Magic.Sparkle, 180, 744),
            (Icons.WrappedGift, Stuff.Paper, 56, Sounds.Tap.Rattle, 320, 744),
            (Icons.OldKey, Stuff.Metal, 40, Sounds.Tap.Metal, 410, 744),
            (Icons.LoveLetter, Stuff.Paper, 42, Sounds.House.Page, 720, 744),
            (Icons.Bouquet, Stuff.Plant, 62, Sounds.Tap.Rustle, 840, 744),
            (Icons.BalletShoes, Stuff.Cloth, 44, Sounds.Tap.Cushion, 1090, 744),
            (Icons.Ring, Stuff.LightMetal, 38, Sounds.Bell.Jingle, 1200, 744),
            (Icons.Accordion, Stuff.Wood, 54, Sounds.Play.Accordion, 2440, 744),
            (Icons.MagicWand, Stuff.Wood, 52, Sounds.Magic.Sparkle, 2530, 744),
            (Icons.Handbag, Stuff.Cloth, 50, Sounds.Handle.Zip, 2970, 744),
            (Icons.Cat, Stuff.Plush, 70, Sounds.Animal.Cat, 3070, 744),
            (Icons.PartyPopper, Stuff.Paper, 50, Sounds.Toy.PartyHorn, 3210, 744),
            (Icons.GemStone, Stuff.Glass, 38, Sounds.Tap.Glass, 3390, 744),
            (Icons.HighHeeledShoe, Stuff.Plastic, 44, Sounds.Tap.Pop, 3470, 744),
            (Icons.NestingDolls, Stuff.Wood, 56, Sounds.Tap.Wood, 3560, 744),
            (Icons.HeartWithRibbon, Stuff.Paper, 48, Sounds.Magic.Sparkle, 3640, 744),
            (Icons.Flute, Stuff.Wood, 44, Sounds.Play.Flute, 2200, 744),
            (Icons.Scroll, Stuff.Paper, 44, Sounds.House.Page, 640, 744),
        ]);
        room.Toy(Icons.TopHat, Stuff.Cloth, 2610, 744, high: 56).Lodges(Icons.RabbitFace, Sounds.Toy.Squeak, high: 38, y: -10)
            .Tagged(SocketTagValues.CHARACTER_HAT).Tapped.Puffs(Puff.Sparkles, 0, -60);

        room.Scatter(
        [
            (Icons.ChocolateBar, 46, 3790, 744), (Icons.Grapes, 46, 3880, 744), (Icons.Strawberry, 38, 3960, 744),
            (Icons.Cherries, 40, 4040, 744), (Icons.Doughnut, 42, 3730, 744),
        ]);
    }
}
