using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A place for a glass below a tap. It does nothing, and no room of the game has one.</summary>
public sealed class CorvelleThreeGlassFiller : Prop
{
    public LiquidPouringMachine? liquidMachine;
    public Socket GlassSocket = null!;

    /// <summary>Does nothing.</summary>
    public void StartFilling() { }
}
