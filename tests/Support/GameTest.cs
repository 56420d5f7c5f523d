namespace Support;

public abstract class GameTest;
