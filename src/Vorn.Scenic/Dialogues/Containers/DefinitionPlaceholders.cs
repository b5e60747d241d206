/*
 * Fills a dialogue's placeholders with names, amounts, durations and rewards taken from
 * definitions. AddTileObject builds on AddName and AddRewards, and AddRewards calls AddName again
 * for each thing gained. Entries are set by key, so a repeated call overwrites equal keys but
 * leaves others, such as those of a longer reward list before.
 */
namespace Vorn.Scenic;

/// <summary>What texts can say about things.</summary>
public static class DefinitionPlaceholders
{
    /// <param name="count">Decides between the forms for one and for many.</param>
    public static void AddName(this I18nPlaceholders placeholders, RootDefinition definition, long count = 1, string name = "name")
    {
        placeholders[name] = definition.LocalizationTag.ToI18nPlaceholder();
        // This key comes from the tag alone, without name or prefix, so the last call for a
        // definition decides its count.
        placeholders[$"{definition.LocalizationTag}_count"] = count;
    }

    /// <param name="prefix">Stands before every name.</param>
    public static void AddTileObject(
        this I18nPlaceholders placeholders, TileObjectDefinition definition, ItemManager itemManager, string prefix = "")
    {
        placeholders[prefix + "level"] = definition.BuildingLevel;
        placeholders.AddName(definition, name: prefix + "name");
        placeholders[prefix + "description"] = $"{definition.LocalizationTag}_description".ToI18nPlaceholder();
        AddDuration("construct", definition.ConstructTimeDuration);
        AddDuration("destruct", definition.DestructTimeDuration);
        if (definition is HarvestBuildingDefinition harvest)
        {
            AddRewards("produce_reward", harvest.ProduceRewards);
            AddDuration("produce", harvest.ProduceTimeDuration);
            AddDuration("repair", harvest.RepairTimeDuration);
        }

        // Start rewards come first and the numbering runs on: after two visible ones, the first
        // finish reward is number 3.
        AddRewards("construct_reward", definition.ConstructStartRewards.Concat(definition.ConstructFinishRewards));
        AddRewards("destruct_reward", definition.DestructStartRewards.Concat(definition.DestructFinishRewards));
        AddRewards("loan", definition.ConstructFinishRewardLoans.Concat(definition.Loans));

        void AddDuration(string name, float seconds)
        {
            // The text drops fractions of a second, while the number below keeps them: 90.5 gives
            // the text for 90.
            placeholders[$"{prefix}{name}_duration"] = ScenicUIHelper.GetTimeString((long)seconds);
            placeholders[$"{prefix}{name}_duration_seconds"] = seconds;
        }

        void AddRewards(string name, IEnumerable<RewardDefinition> rewards) => placeholders.AddRewards(prefix + name, rewards, itemManager);
    }

    /// <summary>"NAME.1.amount", ".name" and ".icon" for each reward that the player may see.</summary>
    public static void AddRewards(
        this I18nPlaceholders placeholders, string name, IEnumerable<RewardDefinition> rewards, ItemManager itemManager)
    {
        // Numbers are given after filtering, so they have no gaps: if the second of three rewards
        // is hidden, the third becomes number 2.
        foreach (var (index, reward) in rewards.GetPublic(itemManager).Where(reward => reward.GainDefinition != null).Index())
        {
            string start = $"{name}.{index + 1}.";
            placeholders[start + "amount"] = reward.GainAmount;
            placeholders.AddName(reward.GainDefinition!, reward.GainAmount, start + "name");
            placeholders[start + "icon"] = ScenicUIHelper.GetIconString(reward.GainDefinition!.Asset);
        }
    }
}
