namespace Content.Cooking;

/// <summary>A pie with a blackbird in it, which looks out and sings when the pie is touched.</summary>
public static class SingingPies
{
    public static void AddSingingPie(this ToyHolder holder, float x)
    {
        Toy pie = holder.AddToy(Icons.Pie, Stuff.Food, x, height: 62).SoundsWhenTapped(Sounds.Tap.Plop);
        Piece bird = pie.Look.Put(Icons.Blackbird, 0, -8).ScaledToHeight(58).IgnoredByFingers().MovedToBack();
        pie.Tapped.Peeks(bird, 0, -48).Sounds(Sounds.Animal.Bird).Puffs(Puff.Notes, 0, -90);
    }
}
