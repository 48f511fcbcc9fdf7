using Engine;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>What every screen tints with. Unknown factions are black.</summary>
public static class FactionColours
{
    static readonly uint[] Plain = [0x688E2B, 0xBD1B27, 0x398596, 0xDB9E00, 0x5E3D63];
    static readonly uint[] Bright = [0x87D110, 0xD6222F, 0x0096FF, 0xF5B100, 0xD215F0];
    static readonly uint[] Tone = [0x0E9F7A, 0xE71858, 0x1E7BE0, 0xFFC21A, 0x7A45E0];
    static readonly uint[] Light = [0x8BE36B, 0xFF7A5C, 0x5CD0FF, 0xFFF08A, 0xD58BFF];
    static readonly uint[] Fire = [0x00D957, 0xD90000, 0x0066D9, 0xD6D900, 0xB300D9];
    static readonly uint[] Mesh = [0x8072B900, 0x80D6222F, 0x80394EEA, 0x66F5B100, 0x80A824BD];

    extension(FactionData faction)
    {
        /// <summary>For players without a faction.</summary>
        public static Color factionEmptyColor => new(0.5f, 0.5f, 0.5f);

        public Color color => GetColor(faction.id);
        public Color brightColor => GetBrightColor(faction.id);

        public static Color GetColor(int factionId) => ColorUtil.MakeA1(Of(Plain, factionId));
        public static Color GetBrightColor(int factionId) => ColorUtil.MakeA1(Of(Bright, factionId));
        /// <summary>For plates, gauges and ground, beside the printed colours of the screens.</summary>
        public static Color GetToneColor(int factionId) => ColorUtil.MakeA1(Of(Tone, factionId));
        /// <summary>For light on such a ground.</summary>
        public static Color GetLightColor(int factionId) => ColorUtil.MakeA1(Of(Light, factionId));

        public static Color GetBackColor(int factionId) => GetColor(factionId);
        public static Color GetFireColor(int factionId) => ColorUtil.MakeA1(Of(Fire, factionId));

        /// <summary>Half transparent, for territories on the map.</summary>
        public static Color GetMeshColor(int factionId) => ColorUtil.Make(Of(Mesh, factionId));

        public static Color GetArenaBackColor(bool forFriend) => ColorUtil.MakeA1(forFriend ? 0x06B8A1u : 0xFF5E27u);
    }

    public static Color GetFactionColor(this UserinfoResponse userInfo) => userInfo.GetFactionData()?.color ?? FactionData.factionEmptyColor;

    static uint Of(uint[] colors, int factionId) => FactionData.IsValidId(factionId) ? colors[factionId - 1] : 0;
}
