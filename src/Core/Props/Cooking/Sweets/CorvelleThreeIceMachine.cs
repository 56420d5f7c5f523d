using Framework.Actions;

namespace Framework.Custom;

/// <summary>Fills a cone with soft ice, which each cone has in it, unseen and white, until then.</summary>
public sealed class CorvelleThreeIceMachine : FlavourMachine
{
    public void SetupIcecream()
    {
        if (Cone is not { } cone) return;
        ActionSpriteTint? ice = cone.GetComponentBelow<ActionSpriteTint>(includeInactive: true);
        Socket? topping = cone.GetComponentBelow<Socket>(includeInactive: true);
        if (ice is null || topping is null) return;

        topping.GetComponent<BoxCollider2D>()?.IsEnabled = true;
        ice.SetExecuteColor(Flavour);
        ice.GameObject.IsActiveSelf = true;
        ice.Execute();
        cone.IsEnabled = true;
    }
}
