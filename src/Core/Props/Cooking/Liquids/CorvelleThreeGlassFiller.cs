using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A place for a glass, which remembers the drink that was taken from it last. It doesn't fill glasses, and no room of the game has one.
/// </summary>
public sealed class CorvelleThreeGlassFiller : Prop
{
    public LiquidPouringMachine? liquidMachine; // not used
    public Socket GlassSocket = null!;

    private LiquidItem? _lastTakenDrink;

    protected override void Start() => WhenOfferEnds(GlassSocket, RememberDrink);

    /// <summary>Does nothing.</summary>
    public void StartFilling() { }

    private void RememberDrink(SocketHandlerBase glass) => _lastTakenDrink = glass.OrNone()?.GetComponentBelow<LiquidItem>();
}
