using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>A price tag that can be carried about. A tap reduces the price, and the next tap raises it again.</summary>
public static class PriceTags
{
    private const string FULL_PRICE = "5";
    private const string REDUCED_PRICE = "1";

    public static void AddPriceTag(this Surface top, float x)
    {
        Toy tag = top.AddToy(PriceTag, Stuff.Paper, x).HangsOnHooks().SoundsWhenTapped(Sounds.Shop.Coins);
        TextMesh price = tag.Look.AddLettering(FULL_PRICE, 0, 32, size: 28);
        Switch reduced = tag.Root.AddSwitch();
        tag.Tapped.Flips(reduced);
        reduced.TurnedOn.Puffs(Puff.Sparkles).Event.WireSet(() => price.Text, REDUCED_PRICE);
        reduced.TurnedOff.Event.WireSet(() => price.Text, FULL_PRICE);
    }
}
