using static Content.Pictures.WitchKitchen;

namespace Content.Fairies;

/// <summary>
/// The friendly creatures that come out of a <see cref="PotionCauldrons">cauldron</see>. They are toys that sit and sleep where dolls do.
/// </summary>
internal static class PotionCreatures
{
    /// <summary>The tag by which a creature fits into a cauldron, where a child can put it back to bathe.</summary>
    public static readonly Asset<SocketTag> CreatureTag = SocketTagValues.DefineTag("POTION_CREATURE");

    private static readonly Puff _flames =
        new("Little dragon's breath",
            new(CauldronFire1, CauldronFire2) { Count = 3, Size = 0.3f, Speed = 1.4f, Seconds = 0.6f, SpreadDegrees = 40 });

    private static readonly Puff _snow =
        new("Little yeti's snow", new(Icons.Snowflake) { Count = 7, Size = 0.22f, Gravity = 0.2f, Seconds = 1.3f, SpreadDegrees = 70 });

    public static Toy NewBat() => New(CreatureBat, Sounds.Witch.Bat, toy => toy.Tapped.Hops(height: 110, sideways: 30, seconds: 1));

    public static Toy NewJelly() => New(CreatureJelly, Sounds.Witch.Jelly, toy => toy.Bouncy().Tapped.Puffs(Puff.Bubbles, 0, -90));

    public static Toy NewDragon() => New(CreatureDragon, Sounds.Witch.Dragon, toy => toy.Tapped.Puffs(_flames, 0, -90));

    public static Toy NewSnake() =>
        New(CreatureSnake, Sounds.Witch.Snake, toy => toy.Tapped.Swings(degrees: 10).Puffs(Puff.Notes, 0, -110));

    public static Toy NewCactus() =>
        New(CreatureCactus, Sounds.Animal.Puppy, toy => toy.Tapped.Hops(height: 34).Puffs(Puff.Hearts, 0, -90));

    public static Toy NewYeti() => New(CreatureYeti, Sounds.Witch.Yeti, toy => toy.Tapped.Puffs(_snow, 0, -100));

    /// <param name="voice">The sound of the creature when it is tapped.</param>
    /// <param name="addHabit">Adds what else the creature does at a tap.</param>
    private static Toy New(Picture look, SoundAsset voice, Action<Toy> addHabit)
    {
        Toy creature = Toy.FromPicture(look, Stuff.Plush).SoundsWhenTapped(voice).BehavesLikeDoll().FitsInto(CreatureTag);
        addHabit(creature);
        return creature;
    }
}
