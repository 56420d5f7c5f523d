using Drop = Framework.Core.SoundManager.DefaultDropSounds;

namespace Content;

/// <summary>What a toy is made of. This decides how it sounds when it lands, and when it is tapped.</summary>
/// <param name="OwnLanding">The sound of landing, if that is <see cref="Drop.Custom"/>.</param>
public sealed record Stuff(Drop Landing, SoundAsset Knock, SoundAsset? OwnLanding = null)
{
    public static readonly Stuff Wood = new(Drop.Wood, Sounds.Tap.Wood);
    public static readonly Stuff Glass = new(Drop.Glass, Sounds.Tap.Glass);
    public static readonly Stuff China = new(Drop.Custom, Sounds.Tap.Glass, Sounds.Drop.China);
    public static readonly Stuff Heavy = new(Drop.Heavy, Sounds.Tap.Wood);
    public static readonly Stuff Stone = new(Drop.Custom, Sounds.Tap.Wood, Sounds.Drop.Stone);
    public static readonly Stuff Cloth = new(Drop.Clothes, Sounds.Tap.Cushion);
    public static readonly Stuff Plush = new(Drop.Custom, Sounds.Toy.Squeak, Sounds.Drop.Plush);
    public static readonly Stuff Paper = new(Drop.Paper, Sounds.Tap.Rustle);
    public static readonly Stuff Book = new(Drop.Custom, Sounds.House.Page, Sounds.Drop.Book);
    public static readonly Stuff Plant = new(Drop.Default, Sounds.Tap.Rustle);
    public static readonly Stuff Food = new(Drop.Food, Sounds.Tap.Plop);
    public static readonly Stuff Plastic = new(Drop.Plastic, Sounds.Tap.Pop);
    public static readonly Stuff Metal = new(Drop.Metal, Sounds.Tap.Metal);
    public static readonly Stuff LightMetal = new(Drop.LightMetal, Sounds.Tap.Metal);
    public static readonly Stuff Ball = new(Drop.Ball, Sounds.Tap.Boing);
}
