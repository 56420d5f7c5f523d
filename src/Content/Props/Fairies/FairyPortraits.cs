using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>
/// A row of portraits that hangs from a branch. At a touch, each picture moves one frame to the left. At every third touch, a present falls
/// out of the flower beside them into a nest. The child can put presents back into the flower.
/// </summary>
public static class FairyPortraits
{
    private const int TOUCHES_PER_PRESENT = 3;
    private const float FALL_SECONDS = 0.6f;
    private const float SCALE_IN_FLOWER = 0.5f; // size of a present in the flower, compared to outside

    private static readonly Asset<SocketTag> _presentTag = SocketTagValues.DefineTag("FAIRY_PRESENT");

    /// <summary>Adds the branch with the portraits, and the flower with four presents.</summary>
    /// <param name="x">The middle of the branch.</param>
    /// <param name="flowerX">The x of the flower, which hangs above the nest.</param>
    /// <param name="nest">Takes the presents that fall out of the flower.</param>
    public static void AddFairyPortraits(this Stage room, float x, float y, float flowerX, Holder nest)
    {
        Piece wall = room.AddGroup("Fairy portraits", x, y);
        wall.Put(PortraitBranch).WobblesWhenPressed(Sounds.Tap.Wood);
        wall.AddShelf(left: -410, right: 410, y: -6).MadeOf(Grounds.Wood);
        CorvelleTwoChangeFairyPortraits row = wall.Add<CorvelleTwoChangeFairyPortraits>();
        row.fairyPortraits.AddRange(wall.AddPortraits());

        Holder presents = room.AddGiftFlower(flowerX, y + 40, nest);
        row.spawner = presents.Socket;
        row.targetSpawner = nest.Socket;
        row.spawnTime = TOUCHES_PER_PRESENT;
        nest.Socket.receiveData.snapDuration = FALL_SECONDS;

        presents.AddToy(NewPresent(Present1, Icons.Mouse, Sounds.Animal.Mouse));
        presents.AddToy(NewPresent(Present2, Icons.BabyChick, Sounds.Animal.Chick));
        presents.AddToy(NewPresent(Present3, Icons.Frog, Sounds.Animal.Frog));
        presents.AddToy(NewPresent(Present4, Icons.Hedgehog, Sounds.Toy.Squeak));
    }

    /// <summary>Makes a present in which an animal hides, and looks out at each tap.</summary>
    public static Toy NewPresent(Picture look, Picture animal, SoundAsset voice)
    {
        Toy present = Toy.FromPicture(look, Stuff.Paper).HidesAnimal(animal, voice, height: 34, y: -24);
        return present.FitsInto(new SocketHandlerTagData(_presentTag).With(Effect.Scale, SCALE_IN_FLOWER, SCALE_IN_FLOWER));
    }

    /// <returns>The portraits from left to right.</returns>
    private static List<Clickable> AddPortraits(this Piece wall)
    {
        // Pixels.
        const float SPACING = 122;
        const float HIGH_Y = 100; // below the branch, for every other portrait
        const float LOW_Y = HIGH_Y + 8;

        Picture[] looks = [PortraitSnail, PortraitOwl, PortraitFairy, PortraitFrog, PortraitBee, PortraitHedgehog];
        SoundAsset[] notes = Sounds.FairyHouse.MushroomNotes;
        var portraits = new List<Clickable>();
        foreach ((int index, Picture look) in looks.Index())
        {
            float x = (index - (looks.Length - 1) / 2f) * SPACING; // the middle of the row is at 0
            float y = index % 2 == 0 ? HIGH_Y : LOW_Y;

            // After each touch, no portrait takes touches for some seconds. Meanwhile, an area behind each one answers.
            Piece behind = wall.AddGroup("Behind", x, y).TouchArea(0, -4, width: 116, height: 140);
            Piece portrait = wall.AddGroup("Portrait", x, y);
            behind.Pressed().Swings(portrait, degrees: 5).Sounds(Sounds.Tap.Wood);

            // The component moves on the first picture that it finds in each portrait. So the frame has to come second.
            portrait.Layers(look, PortraitFrame).TouchArea(0, -4, width: 116, height: 140).Pressed().Swings(degrees: 8)
                .Sounds(notes[index % notes.Length]).CountsAsTap();
            portraits.Add(portrait.Clickable);
        }
        return portraits;
    }

    /// <summary>Adds the flower, which swings when a present comes out of it or is put back.</summary>
    /// <returns>The holder of the presents in the flower.</returns>
    private static Holder AddGiftFlower(this Stage room, float x, float y, Holder nest)
    {
        Piece flower = room.AddGroup("Gift flower", x, y);
        Holder presents = new Holder(flower.AddGroup("Presents", 0, 66), Board.Box(0, 0, width: 110, height: 120), _presentTag)
            .Capacity(SocketBase.UNLIMITED).WithoutPreview();
        presents.Socket.disableElements = true; // in the flower, presents are out of sight
        Piece bell = flower.AddGroup("Bell").Layers(GiftFlower);
        bell.Pulled().Swings().Sounds(Sounds.Bell.WindChimes);
        presents.GivenByFinger.Swings(bell).Sounds(Sounds.Food.Slurp).Puffs(Puff.Hearts);
        nest.When(nest.Socket.handlerReceiving).Swings(bell).Sounds(Sounds.FairyHouse.PresentFound).Puffs(Puff.Sparkles, 0, -40);
        return presents;
    }
}
