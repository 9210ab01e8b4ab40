# playthrough.sh PROGRAM FOLDER: it stops where it is told, goes on from its save, and tells of a quest that cannot be done.
set -euo pipefail
program=$1 folder=$2
rm -rf "$folder"
mkdir -p "$folder/content/texts/Map_1/Configs"
expect() { grep -qE "$1" "$folder/output" || { cat "$folder/output"; echo "missing: $1"; exit 1; }; }
play() {
    local expected=$1 status=0
    shift
    "$program" --data "$folder/data" --picture "$folder/stuck.png" "$@" > "$folder/output" || status=$?
    [ $status = "$expected" ] || { cat "$folder/output"; echo "exit code $status with $*"; exit 1; }
}

play 0 --until q2_11
expect '^q1_01 +island 1 +level 1 +energy 3 +gems 0$'
[[ $(tail -n 1 "$folder/output") == q2_11* ]]

play 2 --until q_nonsense

# The next quest asks for what no workshop makes. The graphics driver keeps memory to the end.
quests=texts/Map_1/Configs/ConfigQuests.json
sed 's/"t_01"/"t_99"/' content/$quests > "$folder/content/$quests"
ASAN_OPTIONS=detect_leaks=0 play 1 --content "$folder/content"
expect '^STUCK in MAP_1'
expect 'next on island 1: q2_12 .* 1 t_99'
[ -s "$folder/stuck.png" ]
