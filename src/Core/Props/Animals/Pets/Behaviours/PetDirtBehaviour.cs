namespace Framework.Extensions.Pets;

/// <summary>Shows the dirt on a pet, each spot where it belongs in the pet's present state.</summary>
public class PetDirtBehaviour(PetBase pet) : PetBehaviour(pet), IPetDirtBehaviour
{
    /// <summary>Read from the spots themselves, which are saved.</summary>
    public bool DirtGameObjectsAreActive
    {
        get
        {
            foreach (PetDirtPositionsByState layout in pet.dirtGameObjects)
            {
                foreach (PetDirtPositionsByState.DirtGameObjects spot in layout.dirtGameObjects)
                    if (spot.gameObject.OrNone() is { IsActiveSelf: true }) return true;
            }
            return false;
        }
    }

    public void ActivateDirtGameObjects()
    {
        foreach (PetDirtPositionsByState layout in pet.dirtGameObjects)
            if (layout.petState == pet.CurrentState) Show(layout, true);
    }

    /// <summary>Those of its other states too, or it would be dirty again once it gets up.</summary>
    public void DeactivateDirtGameObjects()
    {
        foreach (PetDirtPositionsByState layout in pet.dirtGameObjects) Show(layout, false);
    }

    public void UpdateDirtGameObjectsPositions()
    {
        foreach (PetDirtPositionsByState layout in pet.dirtGameObjects)
        {
            if (layout.petState != pet.CurrentState) continue;
            foreach (PetDirtPositionsByState.DirtGameObjects spot in layout.dirtGameObjects)
            {
                if (spot.gameObject.OrNone() is not { IsActiveInHierarchy: true, Transform: var place }) continue;
                place.LocalPosition = spot.localPosition.WithZ(0);
                place.LocalAngle = spot.localRotation;
            }
        }
    }

    private static void Show(PetDirtPositionsByState layout, bool isShown)
    {
        foreach (PetDirtPositionsByState.DirtGameObjects spot in layout.dirtGameObjects)
            spot.gameObject.OrNone()?.IsActiveSelf = isShown;
    }
}
