namespace Framework.Extensions;

// What each car looks like, and what is wrong with it. Issues and wheels are kept for each slot (CarProperties), also while the car of the
// slot is somewhere else. The colour is saved with the car itself.
public partial class CarService
{
    private const float LEAST_PAINT_BRIGHTNESS = 0.5f; // share of full brightness

    /// <summary>Gives other wheels to the car in the workshop, or to the one that is seen in the row if the workshop is empty.</summary>
    /// <param name="spriteIndex">The index of the wheels' picture.</param>
    public void SetWheelByIndex(int spriteIndex)
    {
        GarageVehicleTask? served = CarInGarage;
        int slot = served is null ? Slot : SlotOf(served);
        if ((served?.GameObject ?? FindCarIn(slot)) is { } car) SetWheels(car, spriteIndex);
        if (previewCarsPropertiesList is not null)
            SetProperties(PropertiesOf(slot) with { wheelDecorationSpriteIndex = spriteIndex });
    }

    /// <summary>Gives another colour to the car in a slot.</summary>
    /// <param name="index">The number of the slot.</param>
    public void ColorPreviewCar(int index, Color color)
    {
        if (FindCarIn(index) is { } car) SetColorPreviewCarByKeyTag(color, car);
    }

    /// <summary>
    /// Gives each car in the row new issues at random, and also new wheels and a new colour unless the child has chosen something for it.
    /// </summary>
    private void ChooseLooks()
    {
        previewCarsPropertiesList ??= [];
        for (int slot = 0; slot < numberOfCars; slot++)
        {
            CarProperties properties = PropertiesOf(slot);
            List<int> issues = ChooseIssues();
            if (properties.isChosen)
            {
                properties.issuesIndexesToActivate = issues;
            }
            else
            {
                properties = NewProperties(slot, issues);
                ColorPreviewCar(slot, ChooseColor());
            }
            SetProperties(properties);
            if (FindCarIn(slot) is { } car) Show(properties, car);
        }
        SetEnableAllActionSpriteTintOnCar(false); // LetPaintColour colours these cars
    }

    /// <summary>Chooses one issue or more at random. They are in ascending order.</summary>
    private List<int> ChooseIssues()
    {
        int count = Chance.Range(1, maxNumberOfIssues + 1);
        var issues = new SortedSet<int>(); // adding an issue that was chosen before changes nothing
        while (issues.Count < count) issues.Add(Chance.Range(0, maxNumberOfIssues));
        return [.. issues];
    }

    private static Color ChooseColor() => Color.FromHsv(Chance.Range(0f, 1), 1, Chance.Range(LEAST_PAINT_BRIGHTNESS, 1f));

    /// <summary>Gives a car the issues and the wheels of its slot.</summary>
    private void Show(CarProperties properties, GameObject car)
    {
        SetIssues(car, properties.issuesIndexesToActivate);
        SetWheels(car, properties.wheelDecorationSpriteIndex);
    }

    private static CarProperties NewProperties(int slot, List<int> issues) =>
        new() { carIndex = slot, issuesIndexesToActivate = issues };

    private CarProperties PropertiesOf(int slot) =>
        previewCarsPropertiesList is { } all && slot < all.Count ? all[slot] : NewProperties(slot, []);

    /// <summary>Keeps what the car of a slot looks like. The properties contain the number of the slot.</summary>
    private void SetProperties(CarProperties properties)
    {
        while (previewCarsPropertiesList!.Count <= properties.carIndex)
            previewCarsPropertiesList.Add(NewProperties(previewCarsPropertiesList.Count, []));
        previewCarsPropertiesList[properties.carIndex] = properties;
    }
}
