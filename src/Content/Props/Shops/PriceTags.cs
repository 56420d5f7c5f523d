using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>A price tag: a tap marks the price down, and the next one up again.</summary>
public static class PriceTags
{
    public static void AddPriceTag(this Surface top, float x)
    {
        const string FULL = "5";
        const string REDUCED = "1";

        Toy tag = top.Toy(PriceTag, Stuff.Paper, x).Hangs().Says(Sounds.Shop.Coins);
        TextMesh price = tag.Look.Lettering(FULL, 0, 32, size: 28);
        Switch reduced = tag.Root.Switch();
        tag.Tapped.Flips(reduced);
        reduced.TurnedOn.Puffs(Puff.Sparkles).Event.WireSet(() => price.Text, REDUCED);
        reduced.TurnedOff.Event.WireSet(() => price.Text, FULL);
    }
}
