namespace Framework.Extensions.Pets;

/// <summary>Shows spots of dirt on a pet, where they belong in its present state.</summary>
public class PetDirtBehaviour(PetBase pet) : PetBehaviour(pet), IPetDirtBehaviour
{
    /// <summary>Whether the pet is dirty. Only the spots themselves know that, since they are saved as shown or hidden.</summary>
    public bool DirtGameObjectsAreActive
    {
        get
        {
            foreach (PetDirtPositionsByState layout in pet.dirtGameObjects)
            {
                foreach (PetDirtPositionsByState.DirtGameObjects spot in layout.dirtGameObjects)
                {
                    if (spot.gameObject.OrNone() is { IsActiveSelf: true }) return true;
                }
            }
            return false;
        }
    }

    public void ActivateDirtGameObjects()
    {
        foreach (PetDirtPositionsByState layout in pet.dirtGameObjects)
        {
            if (layout.petState == pet.CurrentState) Show(layout, true);
        }
    }

    /// <summary>Hides the spots of all states. Otherwise, the pet would be dirty again as soon as it gets up.</summary>
    public void DeactivateDirtGameObjects()
    {
        foreach (PetDirtPositionsByState layout in pet.dirtGameObjects) Show(layout, false);
    }

    public void UpdateDirtGameObjectsPositions()
    {
        foreach (PetDirtPositionsByState layout in pet.dirtGameObjects)
        {
            if (layout.petState == pet.CurrentState) MoveSpots(layout);
        }
    }

    private static void MoveSpots(PetDirtPositionsByState layout)
    {
        foreach (PetDirtPositionsByState.DirtGameObjects spot in layout.dirtGameObjects)
        {
            if (spot.gameObject.OrNone() is not { IsActiveInHierarchy: true } dirt) continue;
            dirt.Transform.LocalPosition = spot.localPosition.WithZ(0);
            dirt.Transform.LocalAngle = spot.localRotation;
        }
    }

    private static void Show(PetDirtPositionsByState layout, bool isShown)
    {
        foreach (PetDirtPositionsByState.DirtGameObjects spot in layout.dirtGameObjects)
            spot.gameObject.OrNone()?.IsActiveSelf = isShown;
    }
}
