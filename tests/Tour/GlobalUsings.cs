global using Ardun.Scene;
