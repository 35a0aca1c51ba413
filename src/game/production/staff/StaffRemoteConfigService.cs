namespace Shaftwell.Production;

/// <summary>The document "managers_collection". Managers are known by their numbers, whatever their order is.</summary>
public sealed class StaffRemoteConfigService
{
    public List<Staff> Managers { get; set; } = [];

    public sealed class Staff
    {
        public int Id { get; set; }

        public string Building { get; set; } = "";

        public int RankRequired { get; set; }

        /// <summary>The name of the portrait.</summary>
        public string Name { get; set; } = "";

        public string NameKey { get; set; } = "";

        public string Rarity { get; set; } = "";

        public string SkillId { get; set; } = "";

        public bool IsDecreaseSkillEffect { get; set; }

        public float[] SkillEffect { get; set; } = [];

        public int[] Cards { get; set; } = [];
    }
}
