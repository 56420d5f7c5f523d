using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A place for a glass, which remembers the drink that was taken from it last. It does not fill glasses.</summary>
public sealed class CorvelleThreeGlassFiller : Prop
{
    public LiquidPouringMachine? liquidMachine; // not read
    public Socket GlassSocket = null!;

    private LiquidItem? curentLiquidItem;

    protected override void Start() => WhenOfferEnds(GlassSocket, GlassSocket_onExiting);

    public void StartFilling() { }

    private void GlassSocket_onExiting(SocketHandlerBase item) =>
        curentLiquidItem = item.OrNone()?.GetComponentBelow<LiquidItem>();
}
