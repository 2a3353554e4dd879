namespace Game.Meta.Buildings;

public static class BuildingUtility
{
    /// <summary>Where a building is after it has got more points. Those beyond the last grade are lost.</summary>
    public static (int Level, int Points) AddPoints(int add, int currentLevel, int currentPoints, IReadOnlyList<GradeInfo> grades)
    {
        while (add > 0 && currentLevel < grades.Count)
        {
            var missing = grades[currentLevel].RequiredPoints - currentPoints;
            if (add < missing)
            {
                return (currentLevel, currentPoints + add);
            }

            add -= missing;
            currentPoints = 0;
            currentLevel++;
        }

        return (currentLevel, currentPoints);
    }
}
