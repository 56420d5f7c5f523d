using Content;
using Content.Cooking;

namespace Play;

public class ToyKindTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        ToyKind[] kinds = [Foods.Custard, Foods.Fish, Beverages.Teapot, Beverages.BeverageBox];
        foreach ((int i, ToyKind kind) in kinds.Index()) room.Toy(kind, 200 + i * 140, 720);
    }

    [Fact]
    public void Custard_jiggles_a_fish_splashes_a_teapot_whistles_and_juice_is_slurped()
    {
        (string, SoundAsset)[] voices =
        [
            ("custard", Sounds.Tap.Jiggle), ("fish", Sounds.Animal.Fish), ("teapot", Sounds.Kitchen.Kettle), ("beverage-box", Sounds.Food.Slurp),
        ];
        foreach ((string name, SoundAsset voice) in voices)
        {
            Press(Toy(name)).Up();
            PassUntil(() => Voices(voice) == 1, atMost: 0.5f);
        }
    }
}
