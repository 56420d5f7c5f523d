using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A machine that drops a scoop of ice into a cone, in place of the one that was there. Until the scoop is in, no finger can take the cone.
/// </summary>
public sealed class CorvelleThreeIceCreamMachinev2 : FlavourMachine
{
    public ActionSpriteTint actionSpriteTinter = null!;
    public SimpleSpawner simpleSpawner = null!;
    public Clickable? readyButton; // not read

    private Draggable? _lockedCone; // another cone may take its place before the scoop comes

    /// <summary>Keeps fingers off the cone. Content calls this when the machine begins to work.</summary>
    public void DisableBoxCollider()
    {
        _lockedCone = Cone?.GetComponent<Draggable>();
        _lockedCone?.draggableCollider.IsEnabled = false;
    }

    /// <summary>Puts a scoop into the cone, which can then be taken.</summary>
    public void SetupIcecream()
    {
        if (Cone is { } cone && cone.GetComponentBelow<Socket>(includeInactive: true) is { } inside) AddScoop(cone, inside);
        _lockedCone.OrNone()?.draggableCollider.IsEnabled = true;
    }

    private void AddScoop(FoodItem cone, Socket inside)
    {
        if (simpleSpawner.MakeScoop(actionSpriteTinter, Flavour) is not { } scoop) return;
        foreach (SocketHandlerBase old in inside.Elements.ToList()) old.OrNone()?.GetComponent<Draggable>()?.UseUp();
        inside.HoldMe(scoop.GameObject);
        cone.IsEnabled = false; // the cone cannot be eaten before the ice
    }
}
