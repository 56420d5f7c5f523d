using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Drops a scoop of ice into a cone, in place of what was in it. Nobody can take the cone away meanwhile.</summary>
public sealed class CorvelleThreeIceCreamMachinev2 : FlavourMachine
{
    public ActionSpriteTint actionSpriteTinter = null!;
    public SimpleSpawner simpleSpawner = null!;
    public Clickable? readyButton; // not read

    private Draggable? _held; // the cone that waits for its scoop; another may push it out meanwhile

    public void DisableBoxCollider()
    {
        _held = Cone?.GetComponent<Draggable>();
        _held?.draggableCollider.IsEnabled = false;
    }

    public void SetupIcecream()
    {
        if (Cone is { } cone && cone.GetComponentBelow<Socket>(includeInactive: true) is { } inside) AddScoop(cone, inside);
        _held.OrNone()?.draggableCollider.IsEnabled = true;
    }

    private void AddScoop(FoodItem cone, Socket inside)
    {
        if (simpleSpawner.MakeScoop(actionSpriteTinter, Flavour) is not { } scoop) return;
        foreach (SocketHandlerBase old in inside.Elements.ToList()) old.OrNone()?.GetComponent<Draggable>()?.UseUp();
        inside.HoldMe(scoop.GameObject);
        cone.IsEnabled = false; // the ice is eaten first
    }
}
