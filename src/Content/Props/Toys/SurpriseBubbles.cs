using Content.Music;

namespace Content.Toys;

/// <summary>A bubble with a present in it, out of which a child takes one surprise after another.</summary>
public static class SurpriseBubbles
{
    private const float HIGH = 66;

    private static readonly Asset<GameObject>[] _surprises =
    [
        Surprise("Butterfly", CuddlyToys.Butterfly),
        Surprise("Parrot", CuddlyToys.Parrot),
        Surprise("Monster", CuddlyToys.Animal(Icons.AlienMonster, Sounds.Toy.Squeak, HIGH)),
        Surprise("Trumpet", ToyInstruments.Cornet),
        Surprise("Star", new(Icons.GlowingStar, Stuff.Plastic, HIGH, Sounds.Magic.Sparkle)),
        Surprise("Dinosaur", CuddlyToys.Animal(Icons.Sauropod, Sounds.Animal.Dinosaur, HIGH)),
    ];

    public static Piece AddSurpriseBubble(this Piece home, float x, float y)
    {
        Piece bubble = home.Thing("Bubble", x, y);
        Piece skin = bubble.Put(Pictures.Ui.Bubble).Scaled(0.9f);
        bubble.Put(Icons.WrappedGift, 0, 30).High(60);
        bubble.Dispenses(_surprises).Wobbles(skin).Puffs(Puff.Bubbles);
        return bubble;
    }

    private static Asset<GameObject> Surprise(string name, ToyKind kind) =>
        Toy.Template($"Surprise {name.ToLowerInvariant()}", () =>
        {
            Toy toy = kind.New(HIGH);
            toy.Tapped.PuffsOver(Puff.Sparkles);
            return toy;
        });
}
