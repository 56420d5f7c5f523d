namespace Content.Toys;

/// <summary>A bubble with a present in it, out of which a child takes one surprise after another.</summary>
public static class SurpriseBubbles
{
    private static readonly Asset<GameObject>[] _surprises =
    [
        Surprise("Butterfly", Icons.Butterfly, Stuff.Paper, Sounds.Animal.Wings),
        Surprise("Parrot", Icons.Parrot, Stuff.Plush, Sounds.Animal.Bird),
        Surprise("Monster", Icons.AlienMonster, Stuff.Plush, Sounds.Toy.Squeak),
        Surprise("Trumpet", Icons.Trumpet, Stuff.LightMetal, Sounds.Play.Trumpet),
        Surprise("Star", Icons.GlowingStar, Stuff.Plastic, Sounds.Magic.Sparkle),
        Surprise("Dinosaur", Icons.Sauropod, Stuff.Plush, Sounds.Animal.Dinosaur),
    ];

    public static Piece AddSurpriseBubble(this Piece home, float x, float y)
    {
        Piece bubble = home.Thing("Bubble", x, y), skin = bubble.Put(Pictures.Ui.Bubble).Scaled(0.9f);
        bubble.Put(Icons.WrappedGift, 0, 30).High(60);
        bubble.Dispenses(_surprises).Wobbles(skin).Puffs(Puff.Bubbles);
        return bubble;
    }

    private static Asset<GameObject> Surprise(string name, Picture look, Stuff stuff, SoundAsset voice) =>
        Toy.Template($"Surprise {name.ToLowerInvariant()}", () =>
        {
            Toy toy = Toy.Loose(look, stuff, high: 66).Says(voice);
            toy.Tapped.Puffs(Puff.Sparkles, 0, -40);
            return toy;
        });
}
