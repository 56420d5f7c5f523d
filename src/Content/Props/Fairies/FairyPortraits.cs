using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>
/// Portraits on a branch, which all move up by one at a touch. At every third touch, a present falls out of the flower beside them. The
/// flower takes presents back.
/// </summary>
public static class FairyPortraits
{
    private const int TOUCHES_PER_PRESENT = 3;
    private const float FALL_SECONDS = 0.6f;
    private const float SCALE_IN_FLOWER = 0.5f; // of a present

    private static readonly Asset<SocketTag> _presentTag = SocketTagValues.DefineTag("FAIRY_PRESENT");

    /// <param name="x">The middle of the branch.</param>
    /// <param name="flower">The x of the flower, above the nest.</param>
    /// <param name="nest">What presents fall into.</param>
    public static void AddFairyPortraits(this Stage room, float x, float y, float flower, Holder nest)
    {
        Piece wall = room.Thing("Fairy portraits", x, y);
        wall.Put(PortraitBranch).Answers(Sounds.Tap.Wood);
        wall.Shelf(-410, 410, -6).MadeOf(Grounds.Wood);
        CorvelleTwoChangeFairyPortraits row = wall.Add<CorvelleTwoChangeFairyPortraits>();
        row.fairyPortraits.AddRange(wall.AddPortraits());

        Holder presents = room.AddGiftFlower(flower, y + 40, nest);
        row.spawner = presents.Socket;
        row.targetSpawner = nest.Socket;
        row.spawnTime = TOUCHES_PER_PRESENT;
        nest.Socket.receiveData.snapDuration = FALL_SECONDS;

        presents.Take(NewPresent(Present1, Icons.Mouse, Sounds.Animal.Mouse));
        presents.Take(NewPresent(Present2, Icons.BabyChick, Sounds.Animal.Chick));
        presents.Take(NewPresent(Present3, Icons.Frog, Sounds.Animal.Frog));
        presents.Take(NewPresent(Present4, Icons.Hedgehog, Sounds.Toy.Squeak));
    }

    /// <summary>Makes a present, out of which an animal looks at each tap.</summary>
    public static Toy NewPresent(Picture look, Picture guest, SoundAsset voice)
    {
        Toy present = Toy.Loose(look, Stuff.Paper).Lodges(guest, voice, height: 34, y: -24);
        return present.Tagged(new SocketHandlerTagData(_presentTag).With(Effect.Scale, SCALE_IN_FLOWER, SCALE_IN_FLOWER));
    }

    private static List<Clickable> AddPortraits(this Piece wall)
    {
        const float SPACING = 122;
        const float FIRST_Y = 100;

        Picture[] looks = [PortraitSnail, PortraitOwl, PortraitFairy, PortraitFrog, PortraitBee, PortraitHedgehog];
        var portraits = new List<Clickable>();
        foreach ((int index, Picture look) in looks.Index())
        {
            float x = (index - (looks.Length - 1) / 2f) * SPACING;
            float y = FIRST_Y + index % 2 * 8; // every second one hangs a little lower

            // After each touch, the portraits sleep for some seconds. Meanwhile, what lies behind them answers.
            Piece behind = wall.Thing("Behind", x, y).TouchArea(0, -4, width: 116, height: 140);
            Piece portrait = wall.Thing("Portrait", x, y);
            behind.Pressed().Swings(portrait, degrees: 5).Sounds(Sounds.Tap.Wood);
            portrait.Layers(look, PortraitFrame).TouchArea(0, -4, width: 116, height: 140).Pressed().Swings(degrees: 8)
                .Sounds(Sounds.FairyHouse.Notes[index % 4]).CountsAsTap();
            portraits.Add(portrait.Clickable);
        }
        return portraits;
    }

    /// <returns>The presents that wait in the flower.</returns>
    private static Holder AddGiftFlower(this Stage room, float x, float y, Holder nest)
    {
        Piece flower = room.Thing("Gift flower", x, y);
        Holder presents = new Holder(flower.Thing("Presents", 0, 66), Board.Box(0, 0, width: 110, height: 120), _presentTag)
            .Capacity(SocketBase.UNLIMITED).WithoutPreview();
        presents.Socket.disableElements = true; // in the flower, presents are out of sight
        Piece bell = flower.Thing("Bell").Layers(GiftFlower);
        bell.Pulled().Swings().Sounds(Sounds.Bell.WindChimes);
        presents.GivenByFinger.Swings(bell).Sounds(Sounds.Food.Slurp).Puffs(Puff.Hearts);
        nest.When(nest.Socket.handlerReceiving).Swings(bell).Sounds(Sounds.FairyHouse.Found).Puffs(Puff.Sparkles, 0, -40);
        return presents;
    }
}
