using Engine;

namespace Gallery;

/// <summary>What stands on the gallery's pages, in a few languages that need more or less room.</summary>
internal static class Phrases
{
    private static readonly Dictionary<string, string[]> Rows = new()
    {
        ["Refinery"] = ["Goldschmelzerei", "Золотой завод", "黄金精炼厂"],
        ["Gold"] = ["Gold", "Золото", "黄金"],
        ["Tier"] = ["Stufe", "Уровень", "等级"],
        ["Melting speed"] = ["Schmelzgeschwindigkeit", "Скорость плавки", "熔炼速度"],
        ["Ore store"] = ["Erzlagerkapazität", "Хранилище руды", "矿石仓库"],
        ["Loading time"] = ["Verladedauer je Lastwagen", "Время погрузки", "装载时间"],
        ["Overdrive"] = ["Höchstleistungsbetrieb", "Форсаж", "超载模式"],
        ["Comes with tier 3"] = ["Wird mit Stufe 3 freigeschaltet", "Откроется на уровне 3", "3 级时解锁"],
        ["Max"] = ["Maximum", "Максимум", "满级"],
        ["Manager"] = ["Vorarbeiterin", "Управляющий", "经理"],
        ["Shop"] = ["Laden", "Магазин", "商店"],
        ["Managers"] = ["Vorarbeiter", "Менеджеры", "经理"],
        ["Statistics"] = ["Auswertung", "Статистика", "统计"],
        ["Settings"] = ["Einstellungen", "Настройки", "设置"],
        ["Ready"] = ["Abholbereit", "Готово", "可领取"],
        ["Cast 500 gold bars"] = ["Gieße 500 Goldbarren", "Отлить 500 золотых слитков", "铸造 500 根金条"],
        ["Welcome back!"] = ["Willkommen zurück!", "С возвращением!", "欢迎回来！"],
        ["Your crew worked while you were away"] =
            [
                "Deine Mannschaft hat in der Zwischenzeit fleißig weitergearbeitet",
                "Бригада трудилась, пока вас не было",
                "你离开时，工人们一直在干活",
            ],
        ["Claim"] = ["Einsammeln", "Забрать", "领取"],
    };

    public static string Say(string english)
    {
        var column = Host.Current.Canvas.Language switch { "de" => 0, "ru" => 1, "zh-Hans" => 2, _ => -1 };
        return column >= 0 && Rows.TryGetValue(english, out var row) ? row[column] : english;
    }
}
