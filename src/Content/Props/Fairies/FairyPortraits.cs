using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>
/// Portraits on a branch: at a touch they all move up by one. Each third time, a present falls out of the flower beside them.
/// The flower takes presents back.
/// </summary>
public static class FairyPortraits
{
    private const int TOUCHES_FOR_A_PRESENT = 3;
    private const float FALLS_FOR = 0.6f; // seconds
    private const float SMALL = 0.5f; // of a present's size, inside the flower

    private static readonly Asset<SocketTag> _present = SocketTagValues.DefineTag("FAIRY_PRESENT");

    /// <param name="x">The middle of the branch.</param>
    /// <param name="flower">The x of the flower, above the nest.</param>
    /// <param name="nest">What presents fall into.</param>
    public static void AddFairyPortraits(this Stage room, float x, float y, float flower, Holder nest)
    {
        const float SPACING = 122;
        const float HANG = 100;

        Picture[] looks = [PortraitSnail, PortraitOwl, PortraitFairy, PortraitFrog, PortraitBee, PortraitHedgehog];
        Piece wall = room.Thing("Fairy portraits", x, y);
        wall.Put(PortraitBranch).Answers(Sounds.Tap.Wood);
        wall.Shelf(-410, 410, -6).MadeOf(Grounds.Wood);
        CorvelleTwoChangeFairyPortraits row = wall.Add<CorvelleTwoChangeFairyPortraits>();
        foreach ((int index, Picture look) in looks.Index())
        {
            float left = (index - (looks.Length - 1) / 2f) * SPACING;
            float hang = HANG + index % 2 * 8;
            Piece behind = wall.Thing("Behind", left, hang).TouchArea(0, -4, 116, 140);
            Piece portrait = wall.Thing("Portrait", left, hang);
            behind.Pressed().Swings(portrait, degrees: 5).Sounds(Sounds.Tap.Wood); // while they rest
            portrait.Layers(look, PortraitFrame).TouchArea(0, -4, 116, 140).Pressed().Swings(degrees: 8)
                .Sounds(Sounds.FairyHouse.Notes[index % 4]).CountsAsTap();
            row.fairyPortraits.Add(portrait.Clickable);
        }

        Piece giver = room.Thing("Gift flower", flower, y + 40);
        Holder waiting = new Holder(giver.Thing("Presents", 0, 66), Board.Box(0, 0, 110, 120), _present)
            .For(SocketBase.UNLIMITED).WithoutPreview();
        waiting.Socket.disableElements = true;
        Piece bell = giver.Thing("Bell").Layers(GiftFlower);
        bell.Pulled().Swings().Sounds(Sounds.Bell.WindChimes);
        waiting.Given.Swings(bell).Sounds(Sounds.Food.Slurp).Puffs(Puff.Hearts);
        nest.When(nest.Socket.handlerReceiving).Swings(bell).Sounds(Sounds.FairyHouse.Found).Puffs(Puff.Sparkles, 0, -40);
        row.spawner = waiting.Socket;
        row.targetSpawner = nest.Socket;
        row.spawnTime = TOUCHES_FOR_A_PRESENT;
        nest.Socket.receiveData.snapDuration = FALLS_FOR;

        foreach ((Picture look, Picture guest, SoundAsset voice) in (ReadOnlySpan<(Picture, Picture, SoundAsset)>)
            [
                (Present1, Icons.Mouse, Sounds.Animal.Mouse), (Present2, Icons.BabyChick, Sounds.Animal.Chick),
                (Present3, Icons.Frog, Sounds.Animal.Frog), (Present4, Icons.Hedgehog, Sounds.Toy.Squeak),
            ])
            waiting.Take(NewPresent(look, guest, voice));
    }

    /// <summary>Somebody looks out of it at each tap, and ducks again.</summary>
    public static Toy NewPresent(Picture look, Picture guest, SoundAsset voice)
    {
        Toy present = Toy.Loose(look, Stuff.Paper).Lodges(guest, voice, high: 34, y: -24);
        return present.Tagged(new SocketHandlerTagData(_present).With(Effect.Scale, SMALL, SMALL));
    }
}
