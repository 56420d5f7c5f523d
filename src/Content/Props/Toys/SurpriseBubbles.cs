using Content.Music;

namespace Content.Toys;

/// <summary>
/// A bubble with a present in it. At each touch, a finger takes a surprise out of it: a plush animal, a trumpet or a star.
/// </summary>
public static class SurpriseBubbles
{
    private const float SURPRISE_HEIGHT = 66; // pixels

    private static readonly Asset<GameObject>[] _surprises =
    [
        Surprise("butterfly", CuddlyToys.Butterfly),
        Surprise("parrot", CuddlyToys.Parrot),
        Surprise("monster", CuddlyToys.Animal(Icons.AlienMonster, Sounds.Toy.Squeak, SURPRISE_HEIGHT)),
        Surprise("trumpet", ToyInstruments.Cornet),
        Surprise("star", new(Icons.GlowingStar, Stuff.Plastic, SURPRISE_HEIGHT, Sounds.Magic.Sparkle)),
        Surprise("dinosaur", CuddlyToys.Animal(Icons.Sauropod, Sounds.Animal.Dinosaur, SURPRISE_HEIGHT)),
    ];

    public static Piece AddSurpriseBubble(this Piece home, float x, float y)
    {
        Piece bubble = home.AddGroup("Bubble", x, y);
        Piece skin = bubble.Put(Pictures.Ui.Bubble).Scaled(0.9f);
        bubble.Put(Icons.WrappedGift, 0, 30).ScaledToHeight(60);
        bubble.Dispenses(_surprises).Wobbles(skin).Puffs(Puff.Bubbles);
        return bubble;
    }

    private static Asset<GameObject> Surprise(string name, ToyKind kind) => Toy.Template($"Surprise {name}", () =>
    {
        Toy toy = kind.New(SURPRISE_HEIGHT);
        toy.Tapped.PuffsFromTop(Puff.Sparkles);
        return toy;
    });
}
